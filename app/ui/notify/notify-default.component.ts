import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NotifyComponent } from './notify.component';
import { NotifyRef } from './notify-ref';
import { NotifyBodyDirective, NotifyCloseBtnDirective, NotifyIconDirective, NotifyTitleDirective } from './notify-slots';
import { notifyTypeI18n, notifyTypeIcon } from './notify-type.options';

/** The content of a notice that is raised with a text. */
@Component({
  selector: 'notify-default',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NotifyComponent, NotifyIconDirective, NotifyTitleDirective, NotifyCloseBtnDirective, NotifyBodyDirective],
  template: `
    <notify>
      <notify-icon [icon]="icon" />
      <notify-title>{{ title }}</notify-title>
      <button notifyCloseBtn data-test="close-message"></button>
      @if (text) {
        <notify-body data-test="message" link-text-group [innerHTML]="text" />
      }
    </notify>
  `,
})
export class NotifyDefaultComponent {
  private readonly notice = inject(NotifyRef);
  protected readonly text = this.notice.text;
  protected readonly title = notifyTypeI18n[this.notice.type];
  protected readonly icon = notifyTypeIcon[this.notice.type];
}
