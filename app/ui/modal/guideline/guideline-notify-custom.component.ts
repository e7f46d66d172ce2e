/*
 * Sample of a notification whose content is a whole component, with icon, close button, title,
 * body and footer. The guideline page passes the class to the notify service.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BtnDirective } from '../../buttons/btn.directive';
import { LinkDirective } from '../../buttons/link.directive';
import { LinkTextDirective } from '../../buttons/link-text.directive';
import { NotifyModule } from '../../notify/notify.module';

/**
 * The button and link directives are imported one by one. Without them, btn, link and link-text
 * would be plain attributes without effect, and no error would tell.
 */
@Component({
  selector: 'guideline-notify-custom',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, LinkDirective, LinkTextDirective, NotifyModule],
  template: `
    <notify>
      <notify-icon icon="ri-information-fill" />
      <button notifyCloseBtn></button>
      <notify-title>Some title</notify-title>
      <notify-body data-test="message">
        Some message <a link-text href="/guideline">Link</a>
        <div><a link href="/guideline">Action</a></div>
      </notify-body>
      <notify-footer><button btn type="button" size="sm">Action</button></notify-footer>
    </notify>
  `,
})
export class GuidelineNotifyCustomComponent {}
