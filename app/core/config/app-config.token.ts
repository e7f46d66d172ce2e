/*
 * Names the configuration for injection; it has no default, so it must be provided.
 */
import { InjectionToken } from '@angular/core';
import type { ApiConfig } from './api-config';

export const APP_CONFIG = new InjectionToken<ApiConfig>('Api config');
