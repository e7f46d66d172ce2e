export enum PropertyEvent {
  /** A property or one of its units was added, changed or deleted, or somebody moves in or out. */
  Changed = 'Modules\\Properties\\Events\\PropertiesChanged',
}
