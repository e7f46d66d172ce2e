/** For what has to wait until the sidebar has moved. */
export class SidebarAnimation {
  /** In milliseconds. */
  static readonly ANIMATION_DURATION = 300;
}
