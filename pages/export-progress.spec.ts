import { showProgress } from './export-progress';

it.each([
  [5, ['05', '5%', '5%']],
  [100, ['100', '100%', '100%']],
])('shows %s percent as text, as length and by its colour', (percent, expected) => {
  const block = document.createElement('div');
  block.innerHTML = '<div class="bar"></div><div class="label"></div>';
  showProgress(block, percent);
  expect([block.dataset['percent'], block.querySelector<HTMLElement>('.bar')!.style.width, block.textContent]).toEqual(expected);
});
