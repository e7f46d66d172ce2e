/** Of the icon font that the page has, by its whole name: releases carry the icons that they find. */
export const Icon = ({ name }: { name: string }) => <i aria-hidden="true" class={name} />;
