global using Quarvel.Protocol;
global using Quarvel.Rules;
global using Quarvel.Simulation;
global using ErrorCode = Quarvel.Protocol.ErrorCode;
