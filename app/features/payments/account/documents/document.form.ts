/*
 * Each call makes a new form with both sides null, meaning no file chosen.
 */
import { FormControl, FormGroup } from '@angular/forms';

/** Both sides of a document. */
export const documentForm = () => new FormGroup({ front: new FormControl<File | null>(null), back: new FormControl<File | null>(null) });

export type DocumentForm = ReturnType<typeof documentForm>;
