/*
 * Shows the policy editor with a fixed text, and answers both of its outputs with a notice.
 * Nothing is stored and the text input stays the same, so an edit still counts as unsaved after
 * "Update".
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NotifyService } from '../notify/notify.service';
import { PolicyEditorComponent } from './policy-editor.component';

@Component({
  selector: 'guideline-policy-editor',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PolicyEditorComponent],
  template: `
    <policy-editor
      text="<p>We let homes to everybody on the same terms.</p>"
      title="Fair housing"
      (cancel)="notifyService.success('Back to the text')"
      (update)="notifyService.success('Changes have been saved')"
    />
  `,
})
export default class PolicyEditorGuideline {
  protected readonly notifyService = inject(NotifyService);
}
