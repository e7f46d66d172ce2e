/*
 * Shows its template while the user has one right, combined with `or`, `and` and an `else`
 * template. The constructor gives `renderWhile` functions instead of values, because the inputs
 * are bound only later and their changes have to run the effect again.
 */
import { Directive, type TemplateRef, inject, input } from '@angular/core';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';
import { DirectiveIfService } from '../services/viewport/directive-if.service';
import { renderWhile } from './render-while';

/** `*permissionIf="{ section, action }; or: isOwn; else stub"` */
@Directive({ selector: '[permissionIf]', providers: [DirectiveIfService] })
export class PermissionIfDirective {
  readonly permissionIf = input.required<Permission>();
  readonly permissionIfElse = input<TemplateRef<unknown> | null>();
  /**
   * False for `or` and true for `and` leave the decision to the right. A false `and` hides the
   * template even when `or` is true.
   */
  readonly permissionIfOr = input(false);
  readonly permissionIfAnd = input(true);

  constructor() {
    const permissionService = inject(PermissionService);
    renderWhile(
      () => permissionService.hasPermission(this.permissionIf().section, this.permissionIf().action),
      () => ({ else: this.permissionIfElse(), or: this.permissionIfOr(), and: this.permissionIfAnd() }),
    );
  }
}
