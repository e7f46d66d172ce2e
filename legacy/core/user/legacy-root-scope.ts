import type { AuthData } from '@app/core/user/user';
import type { IRootScopeService } from 'angular';
import type { AuthTransformer } from './auth-transformer';

/** Where legacy templates and services look for the signed-in user. */
export interface LegacyRootScope extends IRootScopeService {
  auth?: AuthTransformer;
  auth_data?: AuthData;
}
