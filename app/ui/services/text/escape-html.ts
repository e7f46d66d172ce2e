const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

/** For values that are put into a text shown as markup. */
export function escapeHtml(value: string | number): string {
  return String(value).replace(/[&<>"']/g, (sign) => ENTITIES[sign]!);
}
