/*
 * Copies its text on a click and shows the result in its hint. The click goes to the copy service,
 * whose answer sets isCopied; from that the hint is computed, which feeds both the tooltip and the
 * aria-label.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import type { ButtonColor } from '../../buttons/button-base.directive';
import { TooltipDirective } from '../tooltip/tooltip.directive';
import { CopyTextService } from './copy-text.service';

/** A button beside a text that copies it. */
@Component({
  selector: 'copy-to-clipboard-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, TooltipDirective],
  template: `
    <button
      btn-icon
      transparent
      class="clipboard-btn"
      type="button"
      [aria-label]="hint()"
      [color]="color()"
      [icon]="icon()"
      [tooltip]="hint()"
      (click)="copy()"
      (mouseenter)="isCopied.set(false)"
    ></button>
  `,
  styles: `
    :host {
      display: flex;
      width: fit-content;
    }

    button:active {
      scale: 0.7;
    }
  `,
})
export class CopyToClipboardBtnComponent {
  readonly text = input.required<string>();
  readonly icon = input('ri-file-copy-2-line');
  readonly color = input<ButtonColor>('primary');

  private readonly copyTextService = inject(CopyTextService);
  /**
   * Stays true after a success until the mouse enters the button anew or a later copy fails, so
   * the hint can read "Copied" while the pointer rests there.
   */
  protected readonly isCopied = signal(false);
  protected readonly hint = computed(() => (this.isCopied() ? $localize`Copied` : $localize`Copy`));

  /**
   * The flag is set after the service has answered. A failure needs no message here, since the
   * service has already told the user.
   */
  protected async copy(): Promise<void> {
    this.isCopied.set(await this.copyTextService.copy(this.text()));
  }
}
