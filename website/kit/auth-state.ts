export class AuthState {
  /** Whether somebody is signed in to the application in this browser. No request relies on it. */
  static isAuthorized(): boolean {
    return !!document.body.dataset['authorized'];
  }
}
