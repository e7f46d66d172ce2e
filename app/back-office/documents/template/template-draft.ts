import { DestroyRef, type Signal, effect, inject, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { EditorDraftService } from '@app/ui/forms/rich-text/editor-draft.service';

/**
 * Keeps what is entered into a form in the browser, with the fields of its text, until the page is left: a reload costs nothing, and an
 * abandoned text turns up nowhere else. What it gives drops the copy: the way back may lead out of the application's page.
 */
export function keepDraft(key: string, form: FormGroup, isReady: Signal<unknown>): () => void {
  const drafts = inject(EditorDraftService);
  const userService = inject(UserService);

  const restore = async () => {
    const draft = await drafts.read(key).catch(() => '');
    if (!draft || form.dirty) return;
    form.patchValue(JSON.parse(draft) as object);
    form.markAsDirty();
  };
  // The form is laid out first.
  effect(() => void (isReady() && untracked(restore)));
  form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => {
    if (form.dirty) drafts.keep(key, JSON.stringify(form.getRawValue()));
  });
  const drop = () => void drafts.remove(key);
  // Whose session has ended finds it again after signing in.
  inject(DestroyRef).onDestroy(() => userService.user().id && drop());
  return drop;
}
