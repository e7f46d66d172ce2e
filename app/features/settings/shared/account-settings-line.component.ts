/*
 * Builds on the settings item with isOpenedByPage always on, so no side panel is involved. Wide
 * screens show the title, the content and a button; phones show the item's single row. The button
 * and the row both end in the same openSettingsClick, so a page handles one event whatever the
 * screen.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { AccountSettingsItemComponent } from './account-settings-item.component';

/** A section that says what holds now, as its content, and has a button for what can be done with it. */
@Component({
  selector: 'account-settings-line',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsItemComponent, BtnDefaultDirective, SettingsModule],
  template: `
    <account-settings-item
      [description]="description()"
      [icon]="icon()"
      [isOpenedByPage]="true"
      [label]="label()"
      (openSettingsClick)="openSettingsClick.emit()"
    >
      <settings-fieldset>
        <settings-fieldset-header>
          <settings-fieldset-title>{{ label() }}</settings-fieldset-title>
        </settings-fieldset-header>
        <settings-fieldset-body>
          <div><ng-content /></div>
          <button btn-default size="sm" type="button" [attr.data-test]="test()" (click)="openSettingsClick.emit()">{{ action() }}</button>
        </settings-fieldset-body>
      </settings-fieldset>
    </account-settings-item>
  `,
  styles: `
    :host {
      padding: 0;
    }

    settings-fieldset {
      align-items: center;
    }

    settings-fieldset-body {
      display: flex;
      gap: var(--space-4);
      align-items: center;
      justify-content: space-between;
    }
  `,
})
export class AccountSettingsLineComponent {
  readonly icon = input.required<string>();
  /**
   * Used twice: as the heading of the fieldset and as the text of the phone row.
   */
  readonly label = input.required<string>();
  /** What phones show instead of the content. */
  readonly description = input<string | null>();
  /**
   * The text of the button on wide screens; phones don't show it, so the label alone should make
   * sense there.
   */
  readonly action = input($localize`Change`);
  /** Of the button. */
  readonly test = input('');
  /**
   * Says only that the user wants to act. What opens is up to the page that listens.
   */
  readonly openSettingsClick = output();
}
