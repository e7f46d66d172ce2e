/** Whether a page holds changes that nobody has saved. Each state provides one of its own; see `FormGuard`. */
export class FormDirtyService {
  isDirty = false;
}
