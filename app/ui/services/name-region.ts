/** What opens over the page stands outside of its parts, and is one of its own for screen readers. */
export function nameRegion(element: HTMLElement, name: string, role: 'dialog' | 'region' = 'region'): void {
  element.setAttribute('role', role);
  element.setAttribute('aria-label', name);
}
