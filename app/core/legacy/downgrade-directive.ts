import type { IDirective, Injectable, IDirectiveFactory, auto } from 'angular';

/** Lets a downgraded component be used in legacy templates as an attribute too, not only as an element. */
export function downgradeDirective(factory: Injectable<IDirectiveFactory>): Injectable<IDirectiveFactory> {
  return ['$injector', ($injector: auto.IInjectorService): IDirective => ({ ...$injector.invoke<IDirective>(factory), restrict: 'EA' })];
}
