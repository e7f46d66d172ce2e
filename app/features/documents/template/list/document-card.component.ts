/*
 * Draws one template as a card with its image, name and type, and on larger screens the date of
 * its last change and the number of its attachments. Everything shown is derived from `item` by
 * computed signals, so a new item updates the card. On a phone the card lies flat, unless
 * `withoutHover` is set, and the footer is left out.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { documentImage, groupTypeI18n } from '../api/document-labels';
import { DocumentRoute } from '../api/document-route';
import { DocumentGroupSource, type DocumentTemplate } from '../api/document-template';

/** A template among others. The whole card leads to it. */
@Component({
  selector: 'document-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CardModule, DateFormatPipe, ImageUrlPipe, RouterLinkDirective],
  template: `
    <card [align]="isMobile() && !withoutHover() ? 'horizontal' : 'column'" [attr.data-test]="item().group?.name">
      <card-avatar><img alt="" height="56" width="56" [src]="image() | imageUrl" /></card-avatar>
      <card-title>
        @if (withoutHover()) {
          {{ name() }}
        } @else {
          <a cardLink data-test="view-template" [routerLink]="viewLink()">{{ name() }}</a>
        }
      </card-title>
      <card-description data-test="type">{{ typeLabels[item().group!.type!] }}</card-description>
      @if (!isMobile()) {
        <card-footer>
          <span i18n>Changed {{ item().updated_at | dateFormat: 'date' }}</span>
          @if (item().files?.length; as count) {
            <span i18n-title title="Attachments"><i aria-hidden="true" class="ri-attachment-2"></i> {{ count }}</span>
          }
        </card-footer>
      }
    </card>
  `,
  styles: `
    :host {
      display: grid;
    }

    .column > card-avatar {
      margin-top: var(--space-3);
    }

    card-footer {
      display: flex;
      gap: var(--space-3);
      justify-content: center;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class DocumentCardComponent {
  /**
   * Its group and type must be there, since the image and the label read them without a check.
   */
  readonly item = input.required<DocumentTemplate>();
  /** It stands in something else that is clicked, and leads nowhere. */
  readonly withoutHover = input(false, { transform: booleanAttribute });

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly typeLabels = groupTypeI18n;
  /**
   * Chosen by the type of the template alone, so templates of one type share their image.
   */
  protected readonly image = computed(() => documentImage(this.item().group!.type!));
  protected readonly name = computed(() => {
    const { group, state } = this.item();
    // A state is added in brackets: 'Lease' with the state 'Ohio' becomes 'Lease (Ohio)'. Without
    // one, the name stands alone.
    return state ? `${group?.name} (${state})` : group?.name;
  });
  /**
   * Computed only when the template reads it, which it does not while `withoutHover` is set; such
   * an item needs no id.
   */
  protected readonly viewLink = computed(() => {
    const { id, group } = this.item();
    // System templates have a page of their own. Any other source, or none, leads to the page of
    // personal ones.
    return group?.source_type === DocumentGroupSource.System ? DocumentRoute.ViewSystem(id!) : DocumentRoute.ViewPersonal(id!);
  });
}
