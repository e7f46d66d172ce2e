/*
 * Presents an account with its avatar and a name worked out from the record. The name comes from
 * the same pipe class that other templates can use, called here as a static function inside a
 * computed signal, so it is worked out again when the item changes and not on each check of the
 * view.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, computed, contentChild, input } from '@angular/core';
import type { RawParams } from '@uirouter/core';
import { AlignType } from '../../forms/options/align-type.options';
import { type AccountUser, AccountUserInfoPipe } from '../avatar/account-user-info.pipe';
import type { AvatarSize } from '../avatar/avatar-size.directive';
import { ShortInfoAvatarComponent } from './short-info-avatar.component';
import { ShortInfoMainComponent } from './short-info-main.component';
import { ShortInfoTitleComponent } from './short-info-title.component';

/** A user, a contact or a linked account. The templates `#titleExtra` and `#subtitle` add to it. */
@Component({
  selector: 'user-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet, ShortInfoAvatarComponent, ShortInfoMainComponent, ShortInfoTitleComponent],
  host: { class: 'user-info' },
  templateUrl: './user-info.component.html',
  styles: `
    .title-group {
      display: flex;
      flex-wrap: wrap;
      gap: 2px var(--space-2);
      align-items: center;
    }
  `,
})
export class UserInfoComponent {
  /**
   * Required, yet it may be null or undefined: the caller must bind it, even while the record has
   * not arrived.
   */
  readonly item = input.required<AccountUser | null | undefined>();
  readonly align = input<`${AlignType}`>(AlignType.Horizontal);
  readonly size = input<AvatarSize>('md');
  /**
   * Undefined unless set, whereas the general size starts at 'md'.
   */
  readonly avatarSize = input<AvatarSize>();
  readonly linkUrl = input<string | null>();
  readonly queryParams = input<RawParams>({});

  protected readonly titleExtra = contentChild<TemplateRef<unknown>>('titleExtra');
  protected readonly subtitle = contentChild<TemplateRef<unknown>>('subtitle');
  /**
   * A missing item becomes an empty object, so the pipe never receives null.
   */
  protected readonly name = computed(() => AccountUserInfoPipe.transform(this.item() ?? {}).name);
}
