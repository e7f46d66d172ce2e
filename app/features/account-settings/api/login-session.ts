/** A browser or a phone app in which somebody is signed in. */
export interface LoginSession {
  id: number;
  ip: string;
  /** When it began. */
  time: string | null;
  is_current: boolean;
  user_agent: { ua_family: string | null; os_family: string | null; is_app: boolean };
}
