import { iconsOf } from './cut-icons';

const STYLES = `@font-face { font-family: "remixicon"; }
.ri-add-line:before { content: "\\ea13"; }
.ri-key-line:before { content: "\\ea14"; }
.ri-arrow-line:before { content: "\\ea15"; }
`;

it('keeps the icons that classes and stylesheets name', () => {
  const { styles, characters } = iconsOf(STYLES, [
    ['a.html', '<i class="ri-add-line"></i> safari-pinned-tab'],
    ['a.css', `[class^='ri-'], .open::after { content: '\\ea15'; }`],
  ]);
  expect(styles).toBe(STYLES.replace(/.*key.*\n/, ''));
  expect(characters).toBe('\uea13\uea15');
});

it.each(["icon: 'ri-ad-line'", 'icon: `ri-add-${kind}`', 'icon: `ri-${kind}`', "icon: 'ri-' + kind"])(
  'refuses what names no icon: %s',
  (text) => {
    expect(() => iconsOf(STYLES, [['app/a.ts', text]])).toThrow('app/a.ts: there is no icon "ri-');
  },
);
