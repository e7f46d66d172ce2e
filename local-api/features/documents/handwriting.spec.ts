/*
 * Signs names in five scripts and reads the picture's last channel, its alpha, to see that ink was
 * drawn.
 */
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { writeByHand } from './handwriting';

it.each(['Ann Łuk', '王小明', 'דוד כהן', 'محمد علي', 'प्रिया'])('signs as %s', async (name) => {
  const { channels } = await sharp(await writeByHand(name)).stats();
  // Else nothing is drawn on it.
  expect(channels.at(-1)!.max).toBe(255);
});
