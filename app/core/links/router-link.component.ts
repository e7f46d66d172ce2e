import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from './router-link.directive';

/** The same link for templates of the legacy generation, which take components alone. */
@Component({ selector: '[routerLink]', changeDetection: ChangeDetectionStrategy.OnPush, template: '<ng-content />' })
export class RouterLinkComponent extends RouterLinkDirective {}
