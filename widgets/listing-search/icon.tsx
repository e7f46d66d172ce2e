/** Of the icon font that the page has. */
export const Icon = ({ name }: { name: string }) => <i aria-hidden="true" class={`ri-${name}`} />;
