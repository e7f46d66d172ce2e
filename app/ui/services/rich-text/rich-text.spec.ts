/*
 * Renders RichTextComponent and compares what reaches the DOM, so that pipe, purifier and
 * Angular's binding are tested together. One table lists what must go, the other what must come
 * through unchanged.
 */
import { TestBed } from '@angular/core/testing';
import { RichTextComponent } from './rich-text.component';

function show(text: string | null): string {
  const fixture = TestBed.createComponent(RichTextComponent);
  // The input is required: reading it in the first detectChanges would throw if it weren't set by
  // then.
  fixture.componentRef.setInput('text', text);
  fixture.detectChanges();
  return fixture.nativeElement.querySelector('.m-rich-text').innerHTML;
}

// A tag that isn't allowed may leave its text behind, as the form does its a, while a script goes
// with its content.
it.each([
  ['code', '<img src="/a" onerror="x()"><script>x()</script><svg onload="x()"></svg><b onclick="x()">b</b>', '<img src="/a"><b>b</b>'],
  ['addresses that run', '<a href="javascript:x()">a</a>', '<a target="_blank" rel="noopener noreferrer">a</a>'],
  ['fields and frames', '<form><input name="password">a</form><iframe src="/b"></iframe>', 'a'],
  ['what could cover the page', '<p class="modal" id="main" style="position: fixed; inset: 0">a</p>', '<p style="">a</p>'],
  [
    'classes, but for the mark of a mention',
    '<span class="mention">@Ann</span><span class="mention modal">a</span><p class="mention">b</p>',
    '<span class="mention">@Ann</span><span>a</span><p>b</p>',
  ],
  ['nothing', null, ''],
])('leaves out %s', (_case, text, shown) => expect(show(text)).toBe(shown));

// Compared with the text itself, so each must be written just as the cleaner and the browser give
// it back, such as a style without a closing semicolon.
it.each([
  ['colors and alignment', '<p style="text-align: center"><span style="color: red">a</span></p>'],
  ['tables', '<table><tbody><tr><td colspan="2">b</td></tr></tbody></table>'],
  ['the letters by which clauses are cited', '<ol type="a" start="3"><li>c</li></ol>'],
])('keeps %s', (_what, text) => expect(show(text)).toBe(text));
