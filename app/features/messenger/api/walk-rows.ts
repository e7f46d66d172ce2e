const steps: Partial<Record<string, (index: number, count: number) => number>> = {
  ArrowUp: (index) => Math.max(0, index - 1),
  ArrowDown: (index, count) => Math.min(count - 1, index + 1),
  Home: () => 0,
  End: (_index, count) => count - 1,
};

/** The arrow keys lead from one of these elements to the next, once one of them or the list has the focus. To be called outside the zone. */
export function walkRows(host: HTMLElement, selector: () => string): void {
  host.addEventListener('keydown', (event) => {
    const target = event.target as HTMLElement;
    const step = steps[event.key];
    if (!step || (target !== host && !target.matches(selector()))) return;
    const rows = [...host.querySelectorAll<HTMLElement>(selector())];
    // The newest message comes last, and whoever comes from outside begins there.
    const next = rows[step(target === host ? rows.length : rows.indexOf(target), rows.length)];
    if (!next) return;
    event.preventDefault();
    next.focus();
  });
}
