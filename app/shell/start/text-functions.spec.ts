import { installTextFunctions } from './text-functions';

it.each([
  ['maple court', 'Maple court', 'Maple Court'],
  ['', '', ''],
  ['éva  mcDonald', 'Éva  mcDonald', 'Éva  McDonald'],
])('writes "%s" with one capital or several', (text, first, all) => {
  installTextFunctions();
  expect([text.upperFirstLetter(), text.capitalize()]).toEqual([first, all]);
});
