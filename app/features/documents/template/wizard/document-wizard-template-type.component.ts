/*
 * Offers the template types as image cards that write into a control owned by the caller. Whether
 * the user is a PM decides which types are listed and which explanation stands below them. A
 * disabled control changes that explanation: it then says that the type stays as saved.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { ControlRadioCardImageComponent, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioImageCardComponent } from '@app/ui/forms/choices/control-radio-image-card.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { documentImage, documentTypesFor, groupTypeI18n } from '../api/document-labels';
import { GroupType } from '../api/document-template';

/** Where a template will be offered. */
@Component({
  selector: 'document-wizard-template-type',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    ControlRadioCardImageComponent,
    ControlRadioCardTitleDirective,
    ControlRadioImageCardComponent,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ImageUrlPipe,
    PicklineFormsModule,
  ],
  template: `
    <control-radio-group aria-labelledby="type-title" name="group.type" [formControl]="type()">
      @for (key of types; track key) {
        <control-radio-image-card [attr.data-test]="labels[key]" [disabled]="isPdf() && key === GroupType.AgreementOwner" [key]="key">
          <control-radio-card-active-image [imgSrc]="image(key, true) | imageUrl" />
          <control-radio-card-non-active-image [imgSrc]="image(key) | imageUrl" />
          <control-radio-card-title>
            {{ labels[key] }}
            @if (isPdf() && key === GroupType.AgreementOwner) {
              <badge i18n>Coming soon</badge>
            }
          </control-radio-card-title>
        </control-radio-image-card>
      }
    </control-radio-group>
    <explanation-message type="question">
      <explanation-message-description>
        @if (type().disabled) {
          <ng-container i18n>The template has been saved with this type, which stays.</ng-container>
        } @else if (isPM) {
          <ng-container i18n
            >Notice template type displays on the "Notice" page. Lease Agreement displays on the "Move in" page and Owner Agreement displays
            while creating the Property Management Agreement.</ng-container
          >
        } @else {
          <ng-container i18n
            >Notice template type displays on the "Notice" page. Lease Agreement displays on the "Move in" page.</ng-container
          >
        }
      </explanation-message-description>
    </explanation-message>
  `,
  styles: `
    explanation-message {
      margin-top: var(--space-5);
    }
  `,
})
export class DocumentWizardTemplateTypeComponent {
  /** Those that can't be made from a PDF yet are closed. */
  readonly isPdf = input.required<boolean>();
  /**
   * Holds null until a type is chosen. The wizard disables this control after its first save, and
   * the template looks at that before it looks at the role, so the note about the saved type comes
   * first.
   */
  readonly type = input.required<FormControl<GroupType | null>>();

  /**
   * Asked once, when the component is made. The list of types needs it in its initializer, so it
   * has to stand above it, and the explanation in the template goes by the same answer.
   */
  protected readonly isPM = inject(UserService).isPM();
  /**
   * The list depends on the role alone; isPdf doesn't shorten it. For a PDF the owner agreement,
   * where it is listed, keeps its card but is disabled and gets a badge, while with isPdf false
   * the same card is open.
   */
  protected readonly types = documentTypesFor(this.isPM);
  /**
   * The enum is repeated as a member because the template compares each key with
   * GroupType.AgreementOwner and can't see the import.
   */
  protected readonly GroupType = GroupType;
  /**
   * A label is used twice, as the title of the card and as its data-test value. Rewording one also
   * changes what a test has to look for.
   */
  protected readonly labels = groupTypeI18n;
  /**
   * Called twice for each card: with true for the image of the active card, and without it for the
   * inactive one.
   */
  protected readonly image = documentImage;
}
