/*
 * Keeps the engine's services and the length of the step as single components of the Meta context,
 * so that systems reach them through interfaces. `BattleWorldController` sets the services before
 * it creates the systems; until then there is nothing to read.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Seconds of the running step.
[Meta, Unique]
public sealed class DeltaTimeComponent : IComponent { public float Value; }

[Meta, Unique]
public sealed class ApplicationServiceComponent : IComponent { public IApplicationService instance = null!; }

[Meta, Unique]
public sealed class CameraServiceComponent : IComponent { public ICameraService instance = null!; }

[Meta, Unique]
public sealed class ConfigServiceComponent : IComponent { public IConfigService instance = null!; }

/// <summary>
/// `SetDebugServiceComponet` follows this class name, so renaming it also changes the call in
/// `BattleWorldController`.
/// </summary>
[Meta, Unique]
public sealed class DebugServiceComponet : IComponent { public IDebugService instance = null!; }

[Meta, Unique]
public sealed class InputServiceComponent : IComponent { public IInputService instance = null!; }

[Meta, Unique]
public sealed class ObjectPoolServiceComponent : IComponent { public IPoolService instance = null!; }

[Meta, Unique]
public sealed class TimeServiceComponent : IComponent { public ITimeService instance = null!; }

[Meta, Unique]
public sealed class ViewServiceComponent : IComponent { public IViewService instance = null!; }
