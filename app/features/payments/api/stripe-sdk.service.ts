/*
 * Provides the mobile app's own SDK service where the window has one, otherwise the web one.
 */
import { Injectable } from '@angular/core';
import { StripeSdk } from './stripe-sdk';

@Injectable({ providedIn: 'root', useFactory: () => window.mobile?.stripeSdkService ?? new StripeSdkService() })
export class StripeSdkService extends StripeSdk {}
