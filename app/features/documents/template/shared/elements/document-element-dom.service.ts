/*
 * Turns the elements of a document into DOM nodes and strings, in one form for its authors and
 * another for its readers. Both forms try autofills first, then a signature picture or tick box,
 * and only then the cases in which they differ, ending with a plain label or icon. Who a field
 * belongs to, and which signatures are there, is asked of the editor service; values of the
 * template come from the shared state. Text boxes with a width and height also fit their letters
 * to that room and refuse input that overflows it.
 */
import { Injectable, inject } from '@angular/core';
import { DocumentAssigneeType, type DocumentElement, DocumentElementKey } from '../../api/document-element';
import type { FieldSize } from '../../api/field-position';
import { fitText } from '../../api/field-text';
import { documentLabelI18n } from '../../api/document-element-labels';
import { DocumentEditorService } from '../editor/document-editor.service';
import { DocumentEditorState } from '../editor/document-editor.state';
import type { AssigneeKey } from './assignee-option';
import { DocumentElementHelper } from './document-element.helper';
import { DocumentOptionService } from './document-option.service';

/**
 * Strings become text nodes when they are handed to `replaceChildren`, so markup in a typed value
 * is shown and not parsed.
 */
type Content = (Node | string)[];

/** Draws the fields of a document, which stand amid markup of the rich-text editor. Whatever people typed stays text. */
@Injectable()
export class DocumentElementDomService {
  private readonly editorService = inject(DocumentEditorService);
  private readonly options = inject(DocumentOptionService);
  private readonly state = inject(DocumentEditorState);

  /** For those who write the document. */
  generateHTMLElement(element: DocumentElement): Content {
    const { field_key: key, group_number: group, type } = element;
    if (DocumentElementHelper.isAutofill(type)) return [this.state.nameAutofill(key) ?? key];
    const assignee = DocumentElementHelper.getAssignee(element);
    // Has to come before the cases below: a stored signature or a tick box replaces whatever they
    // would draw.
    const drawn = this.drawKnown(element, assignee);
    if (drawn) return drawn;
    if (key === DocumentElementKey.TextBox) return [icon(key), tag('span', 'item-text', $localize`Text`), writeTextBox(element)];
    // Only the sender's date shows this day. A receiver's date falls through to its label or icon.
    const day = this.state.templateInfo()[DocumentElementKey.DateSigned];
    if (key === DocumentElementKey.DateSigned && assignee === DocumentAssigneeType.Sender && day) return [day];
    if (this.editorService.isAgreement() && group && isPerson(key)) {
      // Groups count from 1 and options from 0: group 2 reads index 1, which `getAssigneeId` takes
      // for the first receiver. A group beyond the list finds no option and ends in the "No …"
      // text.
      const option = this.options.getAssigneeOptions()[group - 1];
      const title = DocumentElementHelper.getKind(key)!.title;
      return [(key === DocumentElementKey.UserEmail ? option?.email : option?.name) || $localize`No ${title}:field:`];
    }
    return drawKind(key);
  }

  /** For those who read and sign it. */
  generatePreviewHTMLElement(element: DocumentElement): Content {
    const { field_key: key, prefilled_value: value, type } = element;
    // The element's own value wins over the one the template knows, and the bare key is the last
    // resort.
    if (DocumentElementHelper.isAutofill(type)) return [value || (this.state.nameAutofill(key) ?? key)];
    const assignee = DocumentElementHelper.getAssignee(element);
    const drawn = this.drawKnown(element, assignee);
    if (drawn) return drawn;
    if (key === DocumentElementKey.TextBox) return this.generateTextBoxDOMElement(element);
    // Reached only while no picture is kept for this person, since `drawKnown` would have returned
    // it above.
    if (this.editorService.isReceiverSignatureElement(key, assignee)) return [icon(key), $localize`Sign here`];
    if (value && (key === DocumentElementKey.DateSigned || isPerson(key))) return [value];
    return drawKind(key);
  }

  generateTextBoxDOMElement(element: DocumentElement): Content {
    const { prefilled_value: value, placeholder, field_key: key } = element;
    // Only the person reading gets an input. For the others the answer stands as text, or as an
    // icon while it is empty.
    if (!this.editorService.isReceiverElement(DocumentElementHelper.getAssignee(element))) {
      return value ? [writeText(element, value)] : [icon(key), $localize`Text`];
    }
    const field = writeTextBox(element);
    field.placeholder = placeholder || $localize`Type here...`;
    field.dataset['test'] = 'type-here';
    return [field];
  }

  /** Draws it anew for those who write the document. Whoever types into it at the time keeps the cursor. */
  redraw(place: HTMLElement, element: DocumentElement): void {
    const content = this.generateHTMLElement(element);
    place.classList.toggle('is-filled', !!element.prefilled_value);
    // Replacing a textarea would lose its focus and cursor, so when both the old and the new
    // content have one, the old stays and takes over limit and value.
    const [former, next] = [place.querySelector('textarea'), content.find((part) => part instanceof HTMLTextAreaElement)];
    if (!former || !next) return place.replaceChildren(...content);
    former.maxLength = next.maxLength;
    // Assigning a value can move the cursor, so it is left alone when nothing differs.
    if (former.value !== next.value) former.value = next.value;
    // A value set by script fires no `input` event, so the letters are fitted here. This also
    // hands a changed size to the listener of `keepWithin`.
    if (isOnPage(element)) fitLetters(former, element);
  }

  /** Says by title and colour whose the field is. */
  changeElementAssigneeTooltip(field: HTMLElement, element: DocumentElement): void {
    const option = this.options.getAssigneeOption(DocumentElementHelper.getAssignee(element));
    field.title = DocumentElementHelper.getAssignedName(option, element.field_key);
    // Null removes the property, so a field without an option doesn't keep the colour of its
    // former owner.
    field.style.setProperty('--assignee', option?.color ?? null);
  }

  /** Once somebody has signed. */
  updateSignatureElement(element: DocumentElement, container: ParentNode): void {
    const field = findField(container, element.token);
    const drawn = this.drawKnown(element, DocumentElementHelper.getAssignee(element));
    if (!field || !drawn) return;
    field.classList.remove('has-error');
    // Takes the "Required" note away too, as that was appended as a child of the field.
    field.replaceChildren(...drawn);
  }

  setElementRequiredError({ token }: DocumentElement, container: ParentNode = document): void {
    const field = findField(container, token);
    // The class doubles as a guard: checking twice adds no second note.
    if (!field || field.classList.contains('has-error')) return;
    field.classList.add('has-error');
    field.append(tag('span', 'item-error', $localize`Required`));
  }

  /**
   * What looks the same to authors and readers. Undefined tells the caller to go on with its own
   * cases; for a tick box, any non-empty value counts as ticked.
   */
  private drawKnown(
    { field_key: key, prefilled_value: isTicked }: DocumentElement,
    assignee: AssigneeKey | undefined,
  ): Content | undefined {
    const picture = this.editorService.getSignaturePicture(key, assignee);
    if (picture) {
      const title = DocumentElementHelper.getKind(key)!.title;
      return [Object.assign(document.createElement('img'), { className: 'item-signature', src: picture.file_url, alt: title })];
    }
    if (!DocumentElementHelper.isCheckboxElement(key)) return undefined;
    return [tag('i', `item-icon ${isTicked ? 'ri-checkbox-line' : 'ri-checkbox-blank-line'}`)];
  }
}

const isPerson = (key: string) => DocumentElementHelper.isUserInfoElement(key) && !DocumentElementHelper.isLabelElement(key);

/**
 * Compares tokens as plain strings, so none has to be escaped for a selector.
 */
const findField = (container: ParentNode, token: string) =>
  [...container.querySelectorAll<HTMLElement>('.custom-card')].find(({ dataset }) => dataset['token'] === token);

function tag(name: string, className: string, text = ''): HTMLElement {
  return Object.assign(document.createElement(name), { className, textContent: text });
}

const icon = (key: string) => tag('i', `item-icon ${DocumentElementHelper.getKind(key)?.icon ?? ''}`);

/**
 * A label wins over icon and title. A key without a kind is shown as it is.
 */
function drawKind(key: string): Content {
  const title = DocumentElementHelper.getKind(key)?.title ?? key;
  const label = documentLabelI18n[key];
  return label ? [tag('span', 'item-label', label)] : [icon(key), title];
}

function writeTextBox(element: DocumentElement): HTMLTextAreaElement {
  const { limit, prefilled_value: value, field_key } = element;
  const { title, defaultLengthLimit } = DocumentElementHelper.getKind(field_key)!;
  // Without a limit of its own a text box takes the default of its kind, 20 characters. A limit of
  // 0 is kept, since only null and undefined fall back.
  const field = Object.assign(document.createElement('textarea'), {
    className: 'textbox-input',
    autocomplete: 'off',
    rows: 1,
    value: value ?? '',
    ariaLabel: title,
    maxLength: limit ?? defaultLengthLimit!,
  });
  field.style.whiteSpace = 'nowrap';
  // Where the browser can't let a field grow by itself.
  const fitWidth = (): void => void (field.cols = Math.max(20, field.value.length));
  // Needed once by hand for the value already there. 5 letters give 20 columns, 35 give 35.
  fitWidth();
  field.addEventListener('input', fitWidth);
  // Must follow the setting of the value, which `keepWithin` remembers as the last one that
  // fitted.
  if (isOnPage(element)) keepWithin(field, element);
  return field;
}

/**
 * A width or height of 0 counts as none: such a field flows with the text and is never fitted.
 */
const isOnPage = (element: DocumentElement): element is DocumentElement & FieldSize => !!element.width && !!element.height;

/** As it will stand on paper. */
function writeText(element: DocumentElement, value: string): Node | string {
  if (!isOnPage(element)) return value;
  const { fontSize, lines, top } = fitText(value, element);
  const text = tag('span', 'item-fitted', lines.join('\n'));
  Object.assign(text.style, { fontSize: `${fontSize}px`, paddingTop: `${top}px` });
  return text;
}

/** Those of fields on pages, which can be pulled larger. */
const sizes = new WeakMap<HTMLTextAreaElement, FieldSize>();

/** They get smaller with a longer text. */
function fitLetters(field: HTMLTextAreaElement, size: FieldSize): void {
  sizes.set(field, size);
  const { fontSize, top } = fitText(field.value, size);
  const fitted = { fontSize: `${fontSize}px`, paddingTop: `${top}px`, whiteSpace: 'pre-wrap' };
  // Emptied, the field drops the fitted size and returns to a single line.
  Object.assign(field.style, field.value ? fitted : { fontSize: '', paddingTop: '', whiteSpace: 'nowrap' });
}

/** What finds no room on paper can't be typed. */
function keepWithin(field: HTMLTextAreaElement, size: FieldSize): void {
  // Also stores the size, without which the listener below would find no room to measure against.
  fitLetters(field, size);
  let last = field.value;
  field.addEventListener('input', () => {
    const room = sizes.get(field)!;
    const more = field.value.length - last.length;
    // Only growth is refused, so a text that is already too long can still be shortened.
    const isFull = more > 0 && !fitText(field.value, room).isWhole;
    if (isFull) {
      // Puts the cursor back where it was before the insertion: "abcd" with "XY" typed after the b
      // has its cursor at 4, less 2 added letters gives 2.
      const end = field.selectionEnd - more;
      field.value = last;
      field.setSelectionRange(end, end);
    }
    last = field.value;
    // The empty string clears the message; otherwise the field would stay invalid after the next
    // input that fits.
    field.setCustomValidity(isFull ? $localize`This box is full.` : '');
    if (isFull) field.reportValidity();
    fitLetters(field, room);
  });
}
