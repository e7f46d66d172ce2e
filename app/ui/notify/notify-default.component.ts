/*
 * Draws a notice from the NotifyRef that NotifyService puts into the element injector when it
 * creates this component. The type picks title and icon, while text and action each add a part of
 * their own if present. The action button closes the notice before it acts, so the message is no
 * longer held by the service and the action may raise the same text anew.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BtnDirective } from '../buttons/btn.directive';
import { NotifyComponent } from './notify.component';
import { NotifyRef } from './notify-ref';
import {
  NotifyBodyDirective,
  NotifyCloseBtnDirective,
  NotifyFooterDirective,
  NotifyIconDirective,
  NotifyTitleDirective,
} from './notify-slots';
import { notifyTypeI18n, notifyTypeIcon } from './notify-type.options';

/** The content of a notice that is raised with a text. */
@Component({
  selector: 'notify-default',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    NotifyBodyDirective,
    NotifyCloseBtnDirective,
    NotifyComponent,
    NotifyFooterDirective,
    NotifyIconDirective,
    NotifyTitleDirective,
  ],
  template: `
    <notify>
      <notify-icon [icon]="icon" />
      <notify-title>{{ title }}</notify-title>
      <button notifyCloseBtn data-test="close-message"></button>
      @if (text) {
        <notify-body data-test="message">{{ text }}</notify-body>
      }
      @if (notice.action; as action) {
        <notify-footer>
          <button btn type="button" size="sm" (click)="notice.close(); action.act()">{{ action.label }}</button>
        </notify-footer>
      }
    </notify>
  `,
})
export class NotifyDefaultComponent {
  protected readonly notice = inject(NotifyRef);
  /**
   * Plain fields are enough here, as the NotifyRef is readonly and a repeated message gets a new
   * component.
   */
  protected readonly text = this.notice.text;
  /**
   * A Warning gives "Warning" with "ri-error-warning-fill"; a Hint gives an empty title and no
   * icon class.
   */
  protected readonly title = notifyTypeI18n[this.notice.type];
  protected readonly icon = notifyTypeIcon[this.notice.type];
}
