import { ChangeDetectionStrategy, Component, ViewEncapsulation, inject } from '@angular/core';
import { ControlChoiceItemWrapperComponent } from '@app/ui/forms/choices/control-choice-item-wrapper.component';
import { ControlChoiceItemDirective } from '@app/ui/forms/choices/control-choice-item.directive';

/** A role to choose, in one row: "I'm a" and the role's name, and below it what that means. */
@Component({
  selector: 'auth-role-radio-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its parts belong to the template that fills it.
  encapsulation: ViewEncapsulation.None,
  imports: [ControlChoiceItemWrapperComponent],
  hostDirectives: [{ directive: ControlChoiceItemDirective, inputs: ['key', 'disabled'] }],
  host: { class: 'auth-role-radio-card', '[attr.data-test]': 'item.key()' },
  template: `
    <control-choice-item-wrapper>
      <ng-content select="control-radio-card-icon" />
      <span class="auth-role-radio-card-text"><ng-content /></span>
      <ng-content select="auth-role-radio-card-badge" />
    </control-choice-item-wrapper>
    <ng-content select="auth-role-radio-card-info" />
  `,
  styleUrl: './auth-role-radio-card.component.css',
})
export class AuthRoleRadioCardComponent {
  protected readonly item = inject(ControlChoiceItemDirective);
}
