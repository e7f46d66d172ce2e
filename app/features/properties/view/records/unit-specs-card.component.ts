/*
 * Draws one record as a card and reports clicks; it changes nothing itself. The header holds the
 * title, the summary facts and the buttons, and further facts and files follow when there are any.
 * Edit and remove are both tied to the permission to edit properties, and a click just emits an
 * event, leaving the dialog, confirmation and request to the parent.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { AvatarComponent, type AvatarItem } from '@app/ui/display/avatar/avatar.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { FileRecord } from '@app/ui/services/media/file-record';

/** One record of a home. Its first row is the summary, and values line up from card to card. */
@Component({
  selector: 'unit-specs-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    BtnIconDirective,
    FactsComponent,
    FilesComponent,
    LinkTextDirective,
    PermissionTooltipDirective,
    RouterLinkDirective,
  ],
  template: `
    <header>
      <h3>
        @if (person(); as person) {
          <avatar size="sm" [item]="person" />
        }
        @if (cardLink(); as link) {
          <a link-text [routerLink]="link">{{ cardTitle() }}</a>
        } @else {
          {{ cardTitle() }}
        }
      </h3>
      <facts [facts]="summary()" />
      <div>
        @if (!isNoEditBtn()) {
          <button
            *permissionTooltip="right"
            btn-icon
            color="neutral"
            data-test="edit-record"
            i18n-title
            icon="ri-pencil-line"
            title="Edit"
            transparent
            type="button"
            (click)="onEdit.emit()"
          ></button>
        }
        <button
          *permissionTooltip="right"
          btn-icon
          color="neutral"
          data-test="remove-record"
          [icon]="removal().icon"
          [title]="removal().title"
          transparent
          type="button"
          (click)="onRemove.emit()"
        ></button>
      </div>
    </header>
    @if (details().length) {
      <facts class="details" [facts]="details()" />
    }
    @if (files()?.length) {
      <files [files]="files()" />
    }
  `,
  styleUrl: './unit-specs-card.component.css',
})
export class UnitSpecsCardComponent {
  /**
   * Plain text, or the text of a link when cardLink is set.
   */
  readonly cardTitle = input.required<string>();
  /** To a page of its own. */
  readonly cardLink = input<string>();
  /** Whom it names, with a picture. */
  readonly person = input<AvatarItem>();
  readonly summary = input.required<readonly Fact[]>();
  /**
   * Empty by default, and then the row is left out instead of drawn blank.
   */
  readonly details = input<readonly Fact[]>([]);
  /**
   * Undefined and an empty list are treated alike: no files section.
   */
  readonly files = input<readonly FileRecord[]>();
  /**
   * Hides edit but leaves remove in place. The transform lets the bare attribute count as true.
   */
  readonly isNoEditBtn = input(false, { transform: booleanAttribute });
  /**
   * A passed object replaces the default whole, so it needs both icon and title.
   */
  readonly removal = input({ icon: 'ri-delete-bin-line', title: $localize`Delete` });
  /**
   * Carries no value, so the parent has to know which record the card stands for.
   */
  readonly onEdit = output();
  readonly onRemove = output();

  /**
   * Read by the permission directive on both buttons.
   */
  protected readonly right = { section: PermissionSection.Properties, action: PermissionAction.Edit };
}
