/*
 * Turns an indented outline into the flat rows of the category table. The lines are read from top
 * to bottom; each gives one row, and whatever follows its colon gives further rows one level
 * below. Ids and names are in the text, while level, parent and position follow from where an
 * entry stands. Parents are found through above, which remembers the latest row of each level, so
 * a parent has to stand before its children. The deepest entries are on level 4, such as 102 below
 * 101, 8 and 1.
 */
import { seeds } from '../../core/feature';
import { type CategoryRow, categories } from './categories';

/** What can be wrong, with the ids that requests keep: main categories, below them sub-categories, one line for each issue. */
const tree = `
1 Plumbing
  8 Toilet
    101 Clogged: 102 Drains slowly, 103 Doesn't drain at all, 104 Overflows, 105 Other
    106 Leaking: 107 At the base, 108 At the tank, 109 At the supply line, 110 Other
    111 Doesn't flush: 112 Handle is loose, 113 Tank stays empty, 114 Flushes too weakly, 115 Other
    116 Keeps running
    117 Loose or cracked: 118 Bowl, 119 Tank, 120 Seat, 121 Other
    122 Other
  9 Sink
    123 Clogged: 124 Kitchen sink, 125 Bathroom sink, 126 Laundry sink, 127 Other
    128 Faucet: 129 Drips, 130 Is loose, 131 Has no hot water, 132 Has no cold water, 133 Other
    134 Low water pressure: 135 Hot water, 136 Cold water, 137 Both, 138 Other
    139 Leaking below the sink: 140 At the drain, 141 At the supply line, 142 At the valve, 143 Other
    144 Garbage disposal: 145 Jammed, 146 Leaking, 147 Doesn't start, 148 Other
    149 Chipped or cracked
    150 Other
  10 Leak
    194 Pipe: 151 Behind a wall, 152 Below the floor, 153 In the basement, 154 Other
    155 Ceiling is wet: 156 Dripping, 157 Stained, 158 Other
    159 Water meter runs without use
    160 Smell of sewage: 161 Indoors, 162 Outdoors, 163 Other
    164 Frozen or burst pipe: 165 Frozen, 166 Burst, 167 Other
    168 Other
  11 Shower & tub
    169 Clogged: 170 Drains slowly, 171 Doesn't drain at all, 172 Other
    173 Shower head: 174 Drips, 175 Is blocked, 176 Is broken, 177 Other
    178 Water temperature: 179 Too hot, 180 Too cold, 181 Keeps changing, 182 Other
    183 Faucet or handle: 184 Drips, 185 Is stuck, 186 Is loose, 187 Other
    188 Tiles and joints: 189 Cracked tiles, 190 Missing grout, 191 Mold, 192 Other
    193 Shower door: 195 Doesn't close, 196 Glass is broken, 197 Leaking, 198 Other
    199 Other
  12 Sprinklers
    200 Sprinkler head: 201 Broken, 202 Blocked, 203 Sprays in the wrong direction, 204 Other
    205 Doesn't turn on: 206 One zone, 207 All zones, 208 Other
    209 Doesn't turn off
    210 Leaking: 211 At a valve, 212 In the ground, 213 Other
    214 Timer: 215 Needs new times, 216 Has no power, 217 Other
    218 Other
  13 Other
2 Appliances
  14 Refrigerator
    264 Not cooling: 219 Refrigerator, 220 Freezer, 221 Both, 222 Other
    223 Too cold: 224 Food freezes, 225 Ice builds up, 226 Other
    227 Leaking: 228 Inside, 229 On the floor, 230 Other
    231 Ice maker: 232 Makes no ice, 233 Leaking, 234 Other
    235 Door: 236 Doesn't close, 237 Seal is worn, 238 Handle is broken, 239 Other
    240 Noisy
    241 Other
  15 Dishwasher
    242 Doesn't start: 243 No power, 244 Door doesn't lock, 245 Other
    246 Doesn't drain
    247 Leaking: 248 At the door, 249 Below, 250 Other
    251 Dishes stay dirty: 252 Spray arm, 253 Detergent dispenser, 254 Other
    255 Racks or door: 256 Rack is broken, 257 Door is broken, 258 Other
    259 Other
  16 Heating & cooling
    260 No heat: 261 In one room, 262 In the whole home, 263 Other
    265 No cool air: 266 In one room, 267 In the whole home, 268 Other
    269 Thermostat: 270 Display is blank, 271 Wrong temperature, 272 Needs new batteries, 273 Other
    274 Noise or smell: 275 Rattling, 276 Burning smell, 277 Musty smell, 278 Other
    279 Filter needs changing
    280 Radiator: 281 Cold, 282 Leaking, 283 Noisy, 284 Other
    285 Leaking
    286 Other
  17 Laundry
    287 Washing machine: 288 Doesn't start, 289 Doesn't drain, 290 Doesn't spin, 291 Leaking, 292 Other
    293 Clothes dryer: 294 Doesn't start, 295 Doesn't heat, 296 Takes too long, 297 Vent is blocked, 298 Other
    299 Coin or card payment: 300 Takes no payment, 301 Took a payment and didn't start, 302 Other
    303 Noise or shaking
    304 Other
  18 Oven & stove
    305 Burner: 306 Doesn't light, 307 Doesn't heat, 308 Can't be regulated, 309 Other
    310 Oven: 311 Doesn't heat, 312 Too hot, 313 Door doesn't close, 314 Other
    315 Range hood: 316 Fan, 317 Light, 318 Filter, 319 Other
    320 Microwave: 321 Doesn't start, 322 Doesn't heat, 323 Door is broken, 324 Other
    325 Smell of gas
    326 Other
  19 Water heater
    327 No hot water: 328 Pilot light is out, 329 No power, 330 Other
    331 Not enough hot water
    332 Leaking: 333 At the tank, 334 At a valve, 335 Other
    336 Water is discolored: 337 Rusty, 338 Cloudy, 340 Other
    341 Noisy
    342 Other
  20 Other
3 Household
  21 Doors & windows
    347 Door: 343 Doesn't close, 344 Sticks, 345 Is damaged, 346 Other
    349 Lock or key: 350 Lock is jammed, 351 Key is broken, 352 Key is lost, 353 Locked out, 355 Other
    354 Window: 356 Doesn't open, 357 Doesn't close, 358 Drafty, 359 Other
    360 Broken glass: 361 Window, 362 Door, 363 Other
    348 Windows need cleaning
    365 Blinds and screens: 366 Blinds, 367 Shutters, 368 Insect screen, 369 Other
    371 Doorbell or intercom
    372 Other
  22 Flooring
    364 Floor needs repair or replacement
    373 Carpet: 374 Stained, 375 Torn, 376 Loose, 377 Other
    378 Tiles: 379 Cracked, 380 Loose, 381 Missing grout, 382 Other
    383 Wood or laminate: 384 Scratched, 385 Swollen, 386 Squeaking, 388 Other
    389 Stairs: 390 Loose step, 391 Loose handrail, 392 Other
    393 Other
  23 Walls & cabinets
    370 Paint and drywall
    387 Cabinets: 394 Door is loose, 395 Drawer is stuck, 396 Surface is damaged, 397 Other
    398 Mold: 399 Bathroom, 401 Kitchen, 402 Bedroom, 403 Other
    404 Countertop: 406 Chipped, 407 Stained, 408 Loose, 409 Other
    410 Closet and shelves: 411 Rail, 412 Shelf, 413 Door, 414 Other
    339 Remodeling
    415 Other
  24 Cleaning
    419 House cleaning
    420 Carpet cleaning
    421 Steam cleaning
    416 Before moving in
    417 After moving out
    418 Shared areas: 422 Hallway, 423 Stairs, 424 Elevator, 425 Other
    426 Other
  25 Pest control
    432 Regular treatment
    429 Insects: 430 Ants, 431 Cockroaches, 433 Bed bugs, 434 Wasps, 435 Termites, 436 Other
    437 Rodents: 438 Mice, 439 Rats, 440 Squirrels, 441 Other
    443 Birds or bats
    444 Other
  590 Ceiling
    428 Needs painting
    445 Stained by water
    446 Cracked or sagging: 447 Cracked, 448 Sagging, 449 Other
    450 Attic: 451 Insulation, 452 Hatch, 453 Other
    454 Other
  26 Other
4 Outdoors
  27 Landscaping
    442 Garden care
    455 Lawn: 456 Needs mowing, 457 Bare spots, 458 Weeds, 459 Other
    460 Trees: 462 Broken branch, 463 Needs trimming, 464 Fallen tree, 465 Other
    466 Bushes and hedges: 467 Need trimming, 468 Need replacing, 469 Other
    471 Standing water
    472 Other
  28 Fencing & roof
    473 Fence: 474 Loose, 475 Broken, 476 Needs painting, 477 Other
    478 Gate: 479 Doesn't close, 480 Doesn't open, 481 Lock is broken, 482 Other
    483 Patio roof: 484 Leaking, 486 Damaged, 487 Other
    488 Shed: 490 Roof, 491 Door, 492 Other
    493 Other
  29 Pool
    461 Pool service
    494 Water: 495 Cloudy, 496 Green, 497 Level is low, 498 Other
    499 Pump or filter: 500 Doesn't run, 501 Noisy, 502 Leaking, 503 Other
    504 Heater: 505 Doesn't heat, 506 Leaking, 507 Other
    508 Safety: 509 Gate or fence, 510 Cover, 511 Ladder, 512 Other
    513 Hot tub
    514 Other
  30 Garbage & rubbish
    427 Debris removal
    515 Bins are full: 516 Garbage, 517 Recycling, 518 Other
    519 Missed pickup
    520 Bin is damaged or missing: 521 Damaged, 522 Missing, 523 Other
    524 Large items to be taken away
    525 Other
  31 Porch & walkways
    470 Needs cleaning
    526 Steps: 528 Loose, 529 Broken, 530 Other
    531 Railing: 532 Loose, 533 Broken, 534 Other
    535 Deck boards: 536 Loose, 537 Rotten, 538 Other
    539 Tripping hazard
    540 Other
  32 Parking
    485 Lot or garage needs cleaning
    489 Snow and ice
    541 Garage door: 542 Doesn't open, 543 Doesn't close, 544 Remote control, 545 Other
    546 Potholes
    547 Somebody parks in my space
    548 Markings and signs
    549 Other
  588 Other
5 Electrical
  33 Lights
    551 Doesn't turn on: 552 One light, 553 One room, 554 Whole home, 555 Other
    556 Flickers
    557 Bulb needs changing: 558 Indoors, 559 Outdoors, 560 Shared areas, 561 Other
    562 Switch: 563 Doesn't work, 564 Is loose, 565 Is hot, 566 Other
    567 Emergency light or exit sign
    568 Other
  34 Outlets
    405 No power: 569 One outlet, 570 One room, 571 Whole home, 572 Other
    573 Sparks or smell of burning
    574 Loose or broken: 575 Outlet, 576 Cover, 577 Other
    578 Breaker keeps tripping
    579 Needs another outlet
    580 Other
  35 Ceiling fan
    581 Doesn't turn on
    582 Wobbles or is noisy: 583 Wobbles, 584 Noisy, 585 Other
    591 Light of the fan
    592 Remote control or switch: 593 Remote control, 594 Switch, 595 Other
    596 Other
  36 Communication
    527 Security cameras
    597 Internet: 598 No connection, 599 Slow, 600 Socket, 601 Other
    602 Television: 603 No signal, 604 Socket, 605 Other
    606 Smoke and carbon monoxide alarms: 607 Beeps, 608 Needs a new battery, 609 Is missing, 610 Other
    611 Alarm system: 612 Keypad, 613 False alarms, 616 Other
    617 Phone
    618 Other
  587 Other
6 House exterior
  37 Roof & gutters
    400 Roof: 619 Leaking, 620 Missing shingles, 621 Sagging, 622 Other
    667 Gutters: 623 Clogged, 624 Loose, 625 Leaking, 626 Other
    627 Downspout: 628 Clogged, 629 Loose, 630 Other
    631 Chimney: 632 Needs sweeping, 633 Damaged, 634 Other
    635 Skylight: 636 Leaking, 637 Broken glass, 638 Other
    639 Other
  38 Siding & exterior
    614 Needs power washing
    615 Brick and stone: 640 Cracked, 641 Crumbling, 642 Loose, 643 Other
    644 Siding: 645 Loose, 646 Cracked, 647 Rotten, 648 Other
    649 Paint: 650 Peeling, 651 Graffiti, 652 Other
    653 House number or mailbox: 654 House number, 655 Mailbox, 656 Other
    657 Other
  39 AC condenser
    550 Doesn't run
    658 Noisy
    659 Leaking
    660 Iced over
    661 Needs cleaning
    662 Other
  40 Concrete
    663 Driveway: 664 Cracked, 665 Sunken, 666 Other
    668 Foundation: 669 Cracked, 670 Damp, 671 Other
    672 Steps: 673 Cracked, 674 Crumbling, 675 Other
    676 Retaining wall
    677 Other
  41 Doors & windows
    678 Front door: 679 Doesn't close, 680 Lock, 681 Damaged, 682 Other
    683 Back or patio door: 684 Doesn't slide, 685 Lock, 686 Damaged, 687 Other
    688 Window frame: 689 Rotten, 690 Drafty, 691 Needs painting, 692 Other
    693 Storm door or screen: 694 Door, 695 Screen, 696 Other
    697 Basement window
    698 Other
  586 Other
7 Other
`;

/**
 * Requests refer to these ids, so an entry keeps its number when it is renamed or moved, and a
 * number may stand in the tree once only. The numbers needn't ascend: 194 comes before 151, and
 * 590 stands between 25 and 26.
 */
export const categorySeeds = seeds(categories, () => {
  // Filled in reading order, each parent ahead of its children: 1, 8, 101, 102, 103 and so on. The
  // count for position relies on this list holding all the earlier siblings.
  const rows: CategoryRow[] = [];
  /** The last one of each level. */
  const above: CategoryRow[] = [];
  // Adds one entry, written as "101 Clogged", on the level given. It relies on the row one level
  // higher having been added last on that level, and leaves its own row in above for the entries
  // that follow.
  const add = (text: string, level: number): void => {
    // The pattern isn't anchored, so the indentation before the number is skipped: "    101
    // Clogged" gives "101" and "Clogged". Text without a number and a name matches nothing, and
    // taking null apart throws, so a blank line inside the tree stops the seeding.
    const [, id, name] = /(\d+) (.+)/.exec(text)!;
    // Main categories are on level 1 and above[0] is never filled, so their parent is null. For
    // 102, on level 4, above[3] is 101.
    const parent_id = above[level - 1]?.id ?? null;
    // Counts the siblings already in rows and adds one, so positions start at 1 below each parent:
    // 102, 103, 104 and 105 get 1 to 4. It has to run before the push, or the row would count
    // itself. The place in the text decides, not the id: 590 is sixth below Household and 26 is
    // seventh.
    const position = rows.filter((row) => row.parent_id === parent_id).length + 1;
    // Deeper levels aren't cleared. After 122 the entry above[3] still holds it when 9 Sink
    // arrives, which does no harm, as 123 looks at above[2] and finds 9. A line that skipped a
    // level would be hung below such a leftover from another branch, so indent by one step at a
    // time.
    above[level] = { id: Number(id), name: name!, level, parent_id, position };
    rows.push(above[level]);
  };
  // trim takes away the line breaks at both ends of the template, which would otherwise give blank
  // first and last lines. It can't hurt the indentation, because the first line, 1 Plumbing, has
  // none.
  for (const line of tree.trim().split('\n')) {
    // The column of the first digit, at two spaces a level: 0 gives level 1 for Plumbing, 2 gives
    // level 2 for Toilet, 4 gives level 3 for Clogged. An odd number of spaces would give a
    // fraction, which finds no parent in above.
    const level = line.search(/\d/) / 2 + 1;
    // Splits at a colon with a space after it. Just the first two parts are kept, so a name can't
    // contain that pair, and anything after a second one would be dropped without an error. A line
    // such as 116 Keeps running has no colon and leaves others undefined.
    const [first, others] = line.split(': ');
    // Must come before the issues of the line, since they take their parent from above[level],
    // which this call sets. The indentation still in the text is skipped by the pattern in add.
    add(first!, level);
    // Each issue goes one level below its line: 102 to 105 all get 101 as parent, since adding
    // them writes above[4] and leaves above[3] alone. The comma with a space separates issues, so
    // a name can't contain it: the rest would be read as an entry without a number, and add would
    // throw. Lines without issues skip the whole chain.
    others?.split(', ').forEach((issue) => add(issue, level + 1));
  }
  // The rows of all levels come back in one list, and parent_id alone ties them into a tree again.
  return rows;
});
