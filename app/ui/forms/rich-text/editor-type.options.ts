/** How much the toolbar of an editor offers, and what its texts may hold. */
export enum EditorType {
  Full = 'full',
  Medium = 'medium',
  Light = 'light',
}
