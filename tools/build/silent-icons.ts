import type { Plugin } from 'vite';

/** A character of the icon font, which no screen reader knows. */
const ICON = /^(['"])\\[ef][0-9a-f]{3}\1$/;

/** Icons are drawn as text, and would be read as a part of what their button is called. */
export const silentIcons: Plugin = {
  name: 'silent-icons',
  config: () => ({
    css: {
      postcss: {
        plugins: [
          {
            postcssPlugin: 'silent-icons',
            Once(styles) {
              styles.walkDecls('content', (rule) => {
                if (!ICON.test(rule.value)) return;
                // Older browsers keep to the first.
                rule.cloneBefore();
                rule.value += " / ''";
              });
            },
          },
        ],
      },
    },
  }),
};
