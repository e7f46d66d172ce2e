/*
 * Draws a file record and moves it between kinds and processing states. Field initialisers run
 * from top to bottom and some read earlier ones, so their order counts. The constructor then lays
 * the given values over the drawn ones and, if a kind is given, applies it last, which settles ext
 * and is_image together. The setters return the sample itself, so calls can be chained.
 */
import { ExportFileType } from '@app/core/model/export-file-type';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import { FileOther } from '../../services/media/file-other';
import { FileProcessingState } from '../../services/media/file-processing-state';
import { ImageExtension } from '../../services/media/image-extension';
import { ImageType } from '../../services/media/image-type';
import { VideoExtension } from '../../services/media/video-extension';
import { VideoType } from '../../services/media/video-type';
import { ActionRuleSample } from './action-rule-sample';
import { SampleModel } from './sample-model';
import { SampleRandom } from './sample-random';

export type FileSampleKind = 'file' | 'image' | 'video';

export class FileSample extends SampleModel {
  static getSerialized(file: FileSample, relations?: Parameters<typeof SampleModel.getJsonApiSerialized>[2]) {
    return SampleModel.getJsonApiSerialized(file, 'file', relations);
  }

  id = this.randomID();
  type = this.getType();
  ext = this.getExt();
  processing = this.randomEnum(FileProcessingState);
  name = SampleRandom.noun();
  created_at = this.randomDatetimeZone();
  /**
   * Reads ext, so it must stay below it.
   */
  is_image = this.isImage(this.ext);
  parent_id = this.randomID();
  size = this.randomID();
  token = SampleRandom.uuid();
  position = this.randomNull(this.randomID());
  /**
   * Reads is_image, which must be set by now, or the area would be null for pictures too.
   */
  crop_area = this.getImageCropArea();
  cannot_remove = this.randomNull(this.randomBoolean());
  is_archived = this.randomNull(this.randomBoolean());
  rules?: Record<string, ActionRuleResult>;

  constructor(values?: object, kind?: FileSampleKind) {
    super();
    this.updateSelf(values);
    // Comes after the values, so here a kind beats a given ext: { ext: 'jpg' } with 'file' takes
    // an ending from ExportFileType. Without a kind the given ext stays.
    if (kind) this.setKind(kind);
  }

  getType(): number {
    // One flat list, so an enum with more members is drawn from more often.
    return SampleRandom.element([
      ...SampleRandom.members(FileOther),
      ...SampleRandom.members(ImageType),
      ...SampleRandom.members(VideoType),
    ]);
  }

  getExt(): string {
    return ImageExtension.Jpg;
  }

  isImage(ext: string): boolean {
    return Object.values<string>(ImageExtension).includes(ext);
  }

  getImageCropArea() {
    if (!this.is_image) return null;
    const [x, y] = [SampleRandom.number(0, 100), SampleRandom.number(0, 100)];
    // The far corner is an offset from the near one, so each side is 100 to 400 long: x 20 plus
    // 150 gives x2 170, and no edge passes 500.
    return { x, y, x2: x + SampleRandom.number(100, 400), y2: y + SampleRandom.number(100, 400) };
  }

  setAsImage(): this {
    return this.setExt(ImageExtension.Jpg);
  }

  setAsFile(): this {
    return this.setExt(this.randomEnum(ExportFileType));
  }

  setAsVideo(): this {
    return this.setExt(this.randomEnum(VideoExtension));
  }

  setAsPdf(): this {
    return this.setExt(ExportFileType.Pdf);
  }

  setAsArchived(): this {
    this.is_archived = true;
    return this;
  }

  setAsUnarchived(): this {
    this.is_archived = false;
    return this;
  }

  /**
   * The default is built anew on each call without rules, so two samples do not share rule
   * objects.
   */
  setRules(rules: Record<string, ActionRuleResult> = { delete: new ActionRuleSample(), download: new ActionRuleSample() }): this {
    this.rules = rules;
    return this;
  }

  setParentId(id = this.randomID()): this {
    this.parent_id = id;
    return this;
  }

  processingInProgress(): this {
    return this.setProcessing(FileProcessingState.InProgress);
  }

  processingFinished(): this {
    return this.setProcessing(FileProcessingState.Finished);
  }

  processingFailed(): this {
    return this.setProcessing(FileProcessingState.Failed);
  }

  private setKind(kind: FileSampleKind): this {
    // Wrapped in functions so that only the chosen setter runs. They are called on this, so a
    // subclass's override takes effect, even during construction.
    return { file: () => this.setAsFile(), image: () => this.setAsImage(), video: () => this.setAsVideo() }[kind]();
  }

  /**
   * The setters for a kind go through here, so that is_image follows ext.
   */
  private setExt(ext: string): this {
    this.ext = ext;
    this.is_image = this.isImage(ext);
    return this;
  }

  private setProcessing(state: FileProcessingState): this {
    this.processing = state;
    return this;
  }
}
