import { type HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { guardHook } from '@app/core/guards/guard-hook';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import type { Transition } from '@uirouter/core';
import { NoticeSignGuard } from './notice-sign.guard';
import { TenantNoticeApi } from './tenant-notice.api';

export const states: NgHybridStateDeclaration[] = [
  { name: 'notice', parent: 'app.root', url: '/notice', abstract: true },
  {
    name: 'notice.sign',
    url: '/{id:[0-9]+}/sign',
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }) },
    resolve: [
      {
        token: 'item',
        deps: ['$transition$'],
        resolveFn: (transition: Transition) =>
          transition
            .injector()
            .get<TenantNoticeApi>(TenantNoticeApi)
            .getItem(transition.params()['id'] as string)
            // Somebody else's: the guard leads home, also whoever begins here.
            .catch((error: HttpErrorResponse) => {
              if (error.status !== HttpStatusCode.NotFound) throw error;
              return null;
            }),
      },
    ],
    onEnter: guardHook([NoticeSignGuard]),
    loadComponent: () => import('./notice-sign.component').then((file) => file.NoticeSignComponent),
  },
];
