/**
 * Gives the drawn pictures one size and a repeatable choice by seed.
 */
export const [DRAWN_WIDTH, DRAWN_HEIGHT] = [1500, 1000];

/**
 * Wraps around: seed 5 in a list of four gives the item at index 1. The list can't be empty, and
 * the seed must be a whole number from 0.
 */
export const pick = <Item>(list: readonly Item[], seed: number): Item => list[seed % list.length]!;
