/*
 * Names the parts of a notice, each usable as an element or an attribute that gets its class,
 * except for the close button, which has to be a real button. The close button takes the NotifyRef
 * from the injector of the notice around it and calls its close().
 */
import { Directive, inject, input } from '@angular/core';
import { BtnIconDirective } from '../buttons/btn-icon.directive';
import { NotifyRef } from './notify-ref';

/**
 * The binding joins both classes in one string, such as "notify-icon ri-close-circle-fill".
 */
@Directive({ selector: 'notify-icon, [notifyIcon]', host: { '[class]': '"notify-icon " + icon()', 'aria-hidden': 'true' } })
export class NotifyIconDirective {
  readonly icon = input.required<string>();
}

@Directive({ selector: 'notify-title, [notifyTitle]', host: { class: 'notify-title' } })
export class NotifyTitleDirective {}

@Directive({ selector: 'notify-body, [notifyBody]', host: { class: 'notify-body' } })
export class NotifyBodyDirective {}

@Directive({ selector: 'notify-footer, [notifyFooter]', host: { class: 'notify-footer' } })
export class NotifyFooterDirective {}

@Directive({
  selector: 'button[notifyCloseBtn]',
  hostDirectives: [BtnIconDirective],
  host: { type: 'button', class: 'notify-close-btn', '[attr.title]': 'name', '[attr.aria-label]': 'name', '(click)': 'notice.close()' },
})
export class NotifyCloseBtnDirective {
  protected readonly notice = inject(NotifyRef);
  /**
   * The button shows nothing but an icon, so this name serves as its tooltip and its accessible
   * label.
   */
  protected readonly name = $localize`Close notify`;

  constructor() {
    inject(BtnIconDirective).setOptions({ icon: 'ri-close-line', color: 'master', size: 'xs', transparent: true });
  }
}
