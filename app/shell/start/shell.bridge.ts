import { NgZone } from '@angular/core';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { RefreshAccessService } from '@app/core/auth/refresh-access.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { AppConfigService } from '../config/app-config.service';
import { BreadcrumbService } from '../frame/breadcrumb.service';
import { LocalStorageService } from '../storage/local-storage.service';
import type { LegacyBridge } from './legacy-bridge';

export const bridge: LegacyBridge = {
  module: 'GEN2ShellModule',
  services: {
    AppConfigService,
    BreadCrumbsService: BreadcrumbService,
    GEN2AuthenticationTokenService: AuthenticationTokenService,
    GEN2RefreshAccessService: RefreshAccessService,
    LocalStorageService,
    NgZone,
    NotifyService,
  },
};
