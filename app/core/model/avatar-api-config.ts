/**
 * Holds the same word as `type` in `AvatarRecord`; change both together.
 */
export class AvatarApiConfig {
  static readonly TYPE = 'avatar';
}
