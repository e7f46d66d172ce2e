import { guardHook } from '@app/core/guards/guard-hook';
import { MainCompanyGuard } from '@app/shell/guards/main-company.guard';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/** The library is the same for all organizations. */
export const libraryState = (name: string, url: string): NgHybridStateDeclaration => ({
  name,
  parent: 'app.root',
  url: `${url}/{section:agreement|notice}`,
  abstract: true,
});

/** It is changed under the main brand alone. */
export const changing = { onEnter: guardHook([MainCompanyGuard]) };
