/*
 * Shows the shared owner fields as a form within the page, with a footer that stays in view while
 * scrolling. Saving goes through the editor, and the host hears of it through onUpdate; cancelling
 * is just reported through onCancel. While the component lives, a router hook watches for
 * transitions that would take the form away and asks before changes are lost.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, inject, output, viewChild } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalService } from '@app/ui/modal/modal.service';
import { type Transition, UIRouter } from '@uirouter/core';
import { PropertyViewTab } from '../../../api/property-route';
import { PropertyOwnersEditor } from './property-owners-editor';
import { PropertyOwnersFormFieldsComponent } from './property-owners-form-fields.component';

/** In the place of the panels that it changes. */
@Component({
  selector: 'property-owners-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, PicklineFormsModule, PropertyOwnersFormFieldsComponent],
  providers: [PropertyOwnersEditor],
  template: `
    <form edits [formGroup]="editor.form" [send]="editor.save" (sent)="onUpdate.emit()">
      <property-owners-form-fields />
      <footer>
        <button btn-default data-test="cancel" i18n type="button" (click)="onCancel.emit()">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </footer>
    </form>
  `,
  styles: `
    footer {
      position: sticky;
      bottom: 0;
      z-index: 1;
      display: flex;
      gap: var(--space-2);
      justify-content: flex-end;
      padding: var(--space-4) var(--space-5);
      border-top: 1px solid var(--line);
      border-radius: 0 0 var(--radius-lg) var(--radius-lg);
      background: var(--surface-hover);
    }
  `,
})
export class PropertyOwnersFormComponent {
  readonly onCancel = output();
  /** Once it is saved. */
  readonly onUpdate = output();

  protected readonly editor = inject(PropertyOwnersEditor);
  /**
   * Resolved once the view exists, so it is read inside the hook and not in the constructor.
   */
  private readonly frame = viewChild.required(FormFrameDirective);

  constructor() {
    const modalService = inject(ModalService);
    // The conditions run from cheap to intrusive: a transition that keeps the form passes, so does
    // one with an unchanged form, and the question comes last. The router waits for the answer and
    // cancels the transition if it is false.
    const release = inject(UIRouter).transitionService.onBefore(
      {},
      (transition) => this.isStaying(transition) || !this.frame().isChanged || modalService.confirmLeave(),
    );
    // The hook belongs to the router, not to the component. Left registered, it would go on asking
    // about a form that is gone.
    inject(DestroyRef).onDestroy(() => release());
  }

  /** Another tab takes the form away, like another page. */
  private readonly isStaying = (transition: Transition): boolean =>
    transition.dynamic() && transition.params()['tab'] === PropertyViewTab.Owners;
}
