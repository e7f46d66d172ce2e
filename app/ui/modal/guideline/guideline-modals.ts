/*
 * Samples of the modal frame in its sizes and types, with fixed content. None of them extends
 * ModalBase, so by the types they take no data and can be opened without options.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalModule } from '../modal.module';

@Component({
  selector: 'guideline-modal-md',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `
    <modal size="md">
      <modal-title>Test modal</modal-title>
      <modal-body>Room for a table or two columns of fields.</modal-body>
      <modal-footer><button btn-default color="master" modalClose type="button">Close</button></modal-footer>
    </modal>
  `,
})
export class GuidelineModalMdComponent {}

/**
 * Both buttons close with the same result, as neither gives modalClose a value; an opener could
 * not tell Confirm from Cancel.
 */
@Component({
  selector: 'guideline-modal-lg',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `
    <modal size="lg">
      <modal-title>Test modal</modal-title>
      <modal-body>
        @for (paragraph of paragraphs; track $index) {
          <p>{{ paragraph }}</p>
        }
      </modal-body>
      <modal-footer>
        <button btn-default color="master" modalClose type="button">Cancel</button>
        <button btn modalClose type="button">Confirm</button>
      </modal-footer>
    </modal>
  `,
})
export class GuidelineModalLgComponent {
  /**
   * Thirty times the same text, enough to make the body scroll. As the values are equal, the
   * template tracks them by index.
   */
  protected readonly paragraphs = Array(30).fill('The body scrolls between title and footer when the page is too low for all of it.');
}

/**
 * The type adds a class to the frame. The edge it moves in from is the container's matter and
 * follows swipePosition in the options.
 */
@Component({
  selector: 'guideline-modal-side',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `
    <modal size="md" type="side">
      <modal-title>Test modal</modal-title>
      <modal-body>A panel that comes from the side, and leaves over it when it is pushed back.</modal-body>
    </modal>
  `,
})
export class GuidelineModalSideComponent {}

/**
 * Has no title that could name it for screen readers, so whoever opens it should pass an
 * ariaLabel, as the guideline page does.
 */
@Component({
  selector: 'guideline-modal-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `
    <modal type="info">
      <modal-body>Tells something, and asks for nothing.</modal-body>
      <modal-footer><button btn type="button">Action</button></modal-footer>
    </modal>
  `,
})
export class GuidelineModalInfoComponent {}
