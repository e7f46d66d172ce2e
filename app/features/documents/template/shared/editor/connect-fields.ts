/*
 * Keeps the editor's store and a form control in step in both directions, and fills the store with
 * the autofills, values and assignees that suit the document. Separate effects do this, so that a
 * new list of receivers does not subscribe to the control again. The form is read into the
 * elements signal, and changes made in the editor are written back through the control.
 */
import { NgZone, type Signal, effect, inject } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { autofillFieldsFor, blankFields } from '../../api/autofill-labels';
import type { DocumentElement } from '../../api/document-element';
import type { GroupType } from '../../api/document-template';
import { DocumentOptionService, type DocumentPerson } from '../elements/document-option.service';
import { DocumentEditorService } from './document-editor.service';
import { DocumentEditorState, type TemplateInfo } from './document-editor.state';

/**
 * Both kinds are named because a control that may hold null and one that may not are different
 * types to TypeScript, which accepts neither for the other.
 */
export type FieldsControl = FormControl<DocumentElement[] | null> | FormControl<DocumentElement[]>;

/**
 * Ties the store of an editor to the control of the form around it: for the constructor of a component that provides the store.
 * Templates have no receivers yet, and no values for what is filled in by itself.
 */
export function connectFields(
  elements: Signal<FieldsControl>,
  type: Signal<GroupType | undefined>,
  receivers: Signal<readonly DocumentPerson[] | undefined>,
  values: Signal<TemplateInfo | undefined>,
): void {
  const [editorService, options, state] = [inject(DocumentEditorService), inject(DocumentOptionService), inject(DocumentEditorState)];
  const [userService, zone] = [inject(UserService), inject(NgZone)];
  // A signature that fails to load is passed over, so the editor still opens and no rejection goes
  // unhandled.
  effect(() => void (editorService.needsSignature() && editorService.loadSignature().catch(() => undefined)));
  effect(() => {
    // For anyone but an admin the first spread adds nothing. Where both sets hold a key, the label
    // from the second wins.
    state.autofills.set({ ...(userService.isAdmin() && blankFields), ...autofillFieldsFor(type(), userService.master().mode) });
    state.templateInfo.set(values() ?? {});
    const people = receivers();
    // An empty list still counts as receivers; only a missing one falls back to the options of the
    // template's type.
    if (people) options.setAgreementAssigneeOptions(people);
    else options.setAssigneeOptions(type());
  });
  effect((onCleanup) => {
    const control = elements() as FormControl<DocumentElement[] | null>;
    const read = (fields: DocumentElement[] | null) => state.elements.set(fields ?? []);
    // valueChanges does not give the value that is already there, so it is read once by hand.
    read(control.value);
    const reading = control.valueChanges.subscribe(read);
    // Changes may be emitted outside Angular's zone, where the form's new value would not by
    // itself lead to an update of the page.
    const writing = state.changes.subscribe((fields) =>
      zone.run(() => {
        // setValue does not mark a control as dirty. Doing so first lets those who listen to the
        // value see it as dirty already.
        control.markAsDirty();
        // The control gets a copy, so it does not share its array with the store's list. Setting
        // it also runs read, which puts that copy into the elements signal.
        control.setValue([...fields]);
      }),
    );
    // Runs when another control comes in as well as at the end, so that an editor never writes to
    // a control it has left.
    onCleanup(() => [reading, writing].forEach((subscription) => subscription.unsubscribe()));
  });
}
