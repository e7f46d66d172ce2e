/*
 * Checks the text functions and pipes against one table of inputs and expected results, flattened
 * so that each pair runs as a test of its own. An entry names a static method, a plain function or
 * the method of an instance, so the same runner can call them all. `ngGenericPipe` stands apart
 * from the table, as it is given a method of a component and therefore needs a rendered one.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AvatarInitialsPipe } from './avatar-initials.pipe';
import { CharactersPipe } from './characters.pipe';
import { ExtractPropertyPipe } from './extract-property.pipe';
import { GenerateHtmlLinkPipe } from './generate-html-link.pipe';
import { getRecordLabel } from './get-record-label';
import { NgGenericPipe } from './ng-generic.pipe';
import { NumberPadPipe } from './number-pad.pipe';
import { NumberWithAbbreviationPipe } from './number-with-abbreviation.pipe';
import { NumberWithSpacesPipe } from './number-with-spaces.pipe';
import { NumberWithSuffixPipe } from './number-with-suffix.pipe';
import { OrderByPipe } from './order-by.pipe';
import { PercentagePipe } from './percentage.pipe';
import { pluralForm } from './plural-form';
import { RemoveHtmlTagsPipe } from './remove-html-tags.pipe';
import { SlugifyPipe } from './slugify.pipe';
import { StripTagsPipe } from './strip-tags.pipe';
import { transMapper } from './trans-mapper';
import { TruncatePipe } from './truncate.pipe';
import { ViewholderPipe } from './viewholder.pipe';
import { WordsCharactersPipe } from './words-characters.pipe';
import { WordsPipe } from './words.pipe';
import { YesNoStubPipe } from './yes-no-stub.pipe';

/**
 * Five characters over the default limit of `truncate`. It keeps 40 and adds the trail, or keeps
 * 39 if the trail counts towards the limit.
 */
const long = 'x'.repeat(45);
/**
 * This pipe has no static method, so an instance is made for each call. Leaving out the second
 * value allows no tags at all. The case '<<i>script>x' needs more than one pass: dropping '<i>'
 * leaves '<script>x', and the next pass drops the tag that has come together, which leaves 'x'.
 */
const stripTags = (...values: [string | null, string?]) => new StripTagsPipe().transform(...values);

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- one table for functions of many kinds
const cases: [name: string, transform: (...values: any[]) => unknown, ...[values: unknown[], result: unknown][]][] = [
  ['numberPad', NumberPadPipe.transform, [[-5], '-05'], [[-12], '-12'], [[0], '00'], [['7'], '07'], [[5.5], '05.5'], [[125], '125']],
  [
    'numberWithSpaces',
    NumberWithSpacesPipe.transform,
    [[1234567, ' km'], '1\u00a0234\u00a0567 km'],
    [[1000], '1\u00a0000'],
    [[999.5], '999.5'],
    [[0.12345], '0.12345'],
    [[1000.6], '1\u00a0001'],
    [[null], ''],
  ],
  [
    'numberWithSuffix',
    NumberWithSuffixPipe.transform,
    [[1], '1st'],
    [[22], '22nd'],
    [[3], '3rd'],
    [[13], '13th'],
    [[111], '111th'],
    [[0], '—'],
    [['x'], '—'],
  ],
  [
    'numberWithAbbreviation',
    NumberWithAbbreviationPipe.transform,
    [[12345, 2, 10000], '12.35K'],
    [[9999.5, 2, 10000], '9,999.5'],
    [[-2e6], '-2M'],
  ],
  ['slugify', SlugifyPipe.transform, [[' Hello,  World! '], 'hello-world'], [['a - b_c'], 'a-b_c'], [[null], '']],
  [
    'truncate',
    TruncatePipe.transform,
    [[long], `${'x'.repeat(40)}…`],
    [[long, 40, '…', true], `${'x'.repeat(39)}…`],
    [['abcdef', -2], '…ef'],
    [['abcdef', -3, '…', true], '…ef'],
    [['ab', -2], 'ab'],
    [[null], ''],
  ],
  ['characters', CharactersPipe.transform, [['abcdef', 3], 'abc'], [['abcdef', 3, true], 'ab…'], [['abc', 3, true], 'abc']],
  ['words', WordsPipe.transform, [['a b c', 2], 'a b...'], [['a b c', 3], 'a b c'], [['a b c'], 'a b c'], [['a', 0], '—'], [['', 3], '—']],
  [
    'wordsCharacters',
    WordsCharactersPipe.transform,
    [['one two three', 8], 'one two...'],
    [['onetwothree', 3], 'one...'],
    [['one', 3], 'one'],
  ],
  [
    'avatarInitials',
    AvatarInitialsPipe.transform,
    [['jane doe smith'], 'JD'],
    [['Cher'], 'C'],
    [['Bloom & Thorn'], 'BT'],
    [['Plumbing / Leak'], 'PL'],
    [['Robert (Bob) Smith'], 'RB'],
    [[''], ''],
  ],
  ['viewholder', ViewholderPipe.transform, [[0], 0], [[''], '—'], [[null], '—'], [['<b>x</b>'], '<b>x</b>']],
  ['yesNoStub', YesNoStubPipe.transform, [[true], 'Yes'], [[0], 'No'], [[null], '—']],
  ['percentage', PercentagePipe.transform, [[1, 3], 33], [[5, 0], 0], [[undefined, 4], 0]],
  ['getRecordLabel', getRecordLabel, [[1], '1 record'], [[0], '0 records']],
  [
    'pluralForm',
    pluralForm,
    [[0, { single: 'a', plural: 'b' }], 'b'],
    [[0, { zero: 'z', single: 'a', plural: 'b' }], 'z'],
    [[1, { single: 'a', plural: 'b' }], 'a'],
  ],
  [
    'orderBy',
    OrderByPipe.transform,
    [
      [[{ n: 'b10' }, { n: null }, { n: 'B9' }], 'n'],
      [{ n: 'B9' }, { n: 'b10' }, { n: null }],
    ],
    [
      [[{ n: 3 }, { n: -1 }], 'n'],
      [{ n: -1 }, { n: 3 }],
    ],
  ],
  [
    'transMapper',
    transMapper,
    [
      [{ b: 'B', a: 'A' }],
      [
        { key: 'b', value: 'B' },
        { key: 'a', value: 'A' },
      ],
    ],
    [
      [{ 2: 'two', 1: 'one' }],
      [
        { key: 1, value: 'one' },
        { key: 2, value: 'two' },
      ],
    ],
  ],
  [
    'extractProperty',
    new ExtractPropertyPipe().transform,
    [['a', { a: 'A' }], 'A'],
    [['toString', {}], undefined],
    [[null, {}], undefined],
  ],
  ['removeHTMLTags', new RemoveHtmlTagsPipe().transform, [['<p>Fish &amp; <b>chips</b></p>'], 'Fish &  chips'], [[null], '']],
  [
    'stripTags',
    stripTags,
    [['<B class="x">a</B><i>b</i><!-- <b>c</b> -->', '<b>'], '<B class="x">a</B>b'],
    [['a<script>alert(1)</script>b<?php echo "<b>" ?>c'], 'abc'],
    [['<<i>script>x'], 'x'],
    [['<bdo>a</bdo>', '<b>'], 'a'],
    [[null], ''],
  ],
  [
    'generateHtmlLink',
    GenerateHtmlLinkPipe.transform,
    [
      ['see:https://example.com/a?b=1&c="2" now', 19],
      'see:<a href="https://example.com/a?b=1&amp;c=&quot;2&quot;" target="_blank" rel="noopener noreferrer">https://example.com...</a> now',
    ],
    [
      ['(See https://a.test/b.html). Or https://a.test/(c)!'],
      '(See <a href="https://a.test/b.html" target="_blank" rel="noopener noreferrer">https://a.test/b.html</a>). ' +
        'Or <a href="https://a.test/(c)" target="_blank" rel="noopener noreferrer">https://a.test/(c)</a>!',
    ],
    [['http://nowhere or example.com'], 'http://nowhere or example.com'],
    [[''], ''],
  ],
];

// A row is a name, a function and then any number of pairs. `flatMap` repeats the name and the
// function for each pair, so the three pairs of 'percentage' become three tests, and a failure
// shows which values led to it. Values are always wrapped in an array, even a single one, because
// they are spread into the call.
it.each(cases.flatMap(([name, transform, ...results]) => results.map(([values, result]) => ({ name, values, result, transform }))))(
  '$name of $values is $result',
  ({ transform, values, result }) => {
    // The function is called apart from its class, so a `transform` listed in the table can't rely
    // on `this`. The comparison goes by structure, since `orderBy` and `transMapper` return new
    // arrays that would never be identical to the expected ones.
    expect(transform(...values)).toEqual(result);
  },
);

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgGenericPipe],
  template: `@if (true) {
    {{ 2 | ngGenericPipe: times : 3 }}
  }`,
})
class TestTimesComponent {
  /**
   * Read through `this` in `times`, so the test fails if the pipe calls the method without its
   * component.
   */
  protected readonly unit = 'm';
  /**
   * The piped value comes first and the argument of the pipe second: 2 and 3 give 6, and with the
   * unit '6m'.
   */
  protected times(one: number, other: number): string {
    return one * other + this.unit;
  }
}

it('ngGenericPipe calls a method of the component, also within a block', () => {
  const fixture = TestBed.createComponent(TestTimesComponent);
  // Runs the first rendering, which fills in the interpolation before its text is read.
  fixture.detectChanges();
  // The template has line breaks and spaces around the value, hence the trimming.
  expect(fixture.nativeElement.textContent.trim()).toBe('6m');
});
