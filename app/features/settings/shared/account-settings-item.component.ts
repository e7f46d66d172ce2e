/*
 * Shows the same projected content in one of two ways, by the width of the screen. The content is
 * captured once in the section template; wide screens render it in place, while phones get a
 * button and render it inside the panel template when that is opened. The label names both the
 * button and the panel.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, inject, input, output, viewChild } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ModalService } from '@app/ui/modal/modal.service';
import { MediaService } from '@app/ui/services/viewport/media.service';

/**
 * A section of the account's settings. On phones it is one line with its value; a tap on it opens the section as a panel, or, where
 * `isOpenedByPage` is set, whatever the page opens.
 */
@Component({
  selector: 'account-settings-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, ModalModule, NgTemplateOutlet],
  template: `
    @if (isMobile()) {
      <button type="button" data-test="open-settings" (click)="open()">
        <i aria-hidden="true" [class]="icon()"></i>
        <span>
          <strong [class.danger]="isDanger()">{{ label() }}</strong>
          @if (description(); as description) {
            <small>{{ description }}</small>
          }
        </span>
        <i aria-hidden="true" class="ri-arrow-right-s-line"></i>
      </button>
    } @else {
      <ng-container [ngTemplateOutlet]="section" />
    }
    <ng-template #section><ng-content /></ng-template>
    <ng-template #panel>
      <modal [config]="{ btnCloseShow: false }">
        <modal-title>
          <button
            btn-icon
            modalClose
            transparent
            type="button"
            color="neutral"
            data-test="back-btn"
            i18n-title
            icon="ri-arrow-left-line"
            title="Back"
          ></button>
          {{ label() }}
        </modal-title>
        <modal-body class="settings-panel"><ng-container [ngTemplateOutlet]="section" /></modal-body>
      </modal>
    </ng-template>
  `,
  styleUrl: './account-settings-item.component.css',
})
export class AccountSettingsItemComponent {
  readonly icon = input.required<string>();
  /**
   * On wide screens it isn't rendered here, so the projected content has to bring its own heading.
   */
  readonly label = input.required<string>();
  /** On phones, below it: mostly the present value. */
  readonly description = input<string | null>();
  /**
   * Colours the label of the phone button only.
   */
  readonly isDanger = input(false);
  /**
   * When true, a tap opens no panel and the page has to listen to openSettingsClick, or the tap
   * does nothing.
   */
  readonly isOpenedByPage = input(false);
  readonly openSettingsClick = output();

  protected readonly isMobile = inject(MediaService).isMobile;
  private readonly modalService = inject(ModalService);
  /**
   * The template stands outside the blocks of the condition, so the query finds it on wide screens
   * as well. It can be read only once the view exists, which holds for a click.
   */
  private readonly panel = viewChild.required<TemplateRef<unknown>>('panel');

  /**
   * Reached from the phone button alone. Exactly one of the two happens: the event for the page or
   * the side panel.
   */
  protected open(): void {
    if (this.isOpenedByPage()) this.openSettingsClick.emit();
    else this.modalService.openSide(this.panel());
  }
}
