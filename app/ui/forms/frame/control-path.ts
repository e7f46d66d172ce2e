import type { AbstractControl } from '@angular/forms';

/** Where a control stands in its form, as the server names it: "sender.lastName", "loans.0.rate". Nothing for one without a form. */
export function controlPath(control: AbstractControl | null | undefined): string {
  const parent = control?.parent;
  if (!parent) return '';
  const [key = ''] = Object.entries(parent.controls).find(([, child]) => child === control) ?? [];
  const above = controlPath(parent);
  return above ? `${above}.${key}` : key;
}
