export enum LogoutState {
  Main = 'logout',
  Logout = 'logout.logout',
}
