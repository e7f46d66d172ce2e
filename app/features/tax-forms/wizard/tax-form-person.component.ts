import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { TaxFormRecipient } from '../api/tax-form';

/** A recipient in one row. What is asked of them stands at its end, as its content. */
@Component({
  selector: 'tax-form-person',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ShortInfoAvatarComponent],
  template: `
    <short-info-avatar [item]="item()" [size]="isMobile() ? 'sm' : 'lg'" />
    <div class="about">
      <strong [attr.data-test]="item().name">{{ item().name }}</strong>
      @if (item().email; as email) {
        <span>{{ email }}</span>
      }
      <ng-content select="[about]" />
    </div>
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
      align-items: center;
      min-width: 0;
    }

    .about {
      display: grid;
      flex: 1;
      min-width: 140px;
      overflow-wrap: anywhere;
    }

    strong {
      color: var(--ink);
      font-weight: 620;
    }

    span {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class TaxFormPersonComponent {
  readonly item = input.required<TaxFormRecipient>();

  /**
   * The signal itself and not its value, so the avatar changes its size when the viewport does.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
}
