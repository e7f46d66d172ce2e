import { NgZone } from '@angular/core';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { HttpOptionsService } from '@app/core/auth/http-options.service';
import { RefreshAccessService } from '@app/core/auth/refresh-access.service';
import { AppConfigService } from '@app/core/config/app-config.service';
import { PageLocationService } from '@app/core/http/page-location.service';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { UserService } from '@app/core/user/user.service';
import { NotifyService } from '@app/ui/notify/notify.service';

export const bridge: LegacyBridge = {
  module: 'GEN2ShellModule',
  services: {
    AppConfigService,
    BreadCrumbsService: BreadcrumbService,
    GEN2AuthenticationTokenService: AuthenticationTokenService,
    GEN2HttpOptionsService: HttpOptionsService,
    GEN2PageLocationService: PageLocationService,
    GEN2RefreshAccessService: RefreshAccessService,
    GEN2UserService: UserService,
    HybridRouter,
    LocalStorageService,
    NgZone,
    NotifyService,
  },
};
