import type { NotifyType } from './notify-type.options';

export interface NotifyAction {
  label: string;
  act: () => void;
}

/** A notice on screen, as its frame and its content see it. */
export class NotifyRef {
  constructor(
    readonly id: number,
    readonly type: NotifyType,
    /** Empty when a component draws the whole notice. */
    readonly text: string,
    readonly animationTime: number,
    readonly close: () => void,
    readonly action?: NotifyAction,
  ) {}
}
