global using Quarvel.Protocol;
global using ErrorCode = Quarvel.Protocol.ErrorCode;
