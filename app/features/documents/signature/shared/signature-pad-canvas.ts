import type SignaturePad from 'signature_pad';

const [WIDTH, HEIGHT] = [270, 75];
/** That of typed signatures. */
const INK = '#102a43';

/** A canvas to draw a signature on. */
export class SignaturePadCanvas {
  /** Whatever is on its way to the canvas has to give way to what came later. */
  private turn = 0;

  private constructor(
    private readonly canvas: HTMLCanvasElement,
    private readonly pad: SignaturePad,
  ) {
    pad.addEventListener('beginStroke', () => this.turn++);
  }

  static async open(canvas: HTMLCanvasElement): Promise<SignaturePadCanvas> {
    const { default: Pad } = await import('signature_pad');
    // Signatures are printed, where the pixels of a plain screen are coarse.
    const density = Math.max(window.devicePixelRatio, 2);
    Object.assign(canvas, { width: WIDTH * density, height: HEIGHT * density });
    canvas.getContext('2d')!.scale(density, density);
    return new SignaturePadCanvas(canvas, new Pad(canvas, { maxWidth: 1, penColor: INK }));
  }

  on(event: 'beginStroke' | 'endStroke', listener: () => void): void {
    this.pad.addEventListener(event, listener);
  }

  /** False when something else has taken the place of the picture meanwhile. Fails when the picture can't be had. */
  async show(address: string): Promise<boolean> {
    this.clear();
    const { turn } = this;
    const picture = Object.assign(new Image(), { crossOrigin: 'anonymous', src: address });
    await picture.decode();
    if (turn !== this.turn) return false;
    // Typed signatures are as wide as their name.
    const scale = Math.min(WIDTH / picture.width, HEIGHT / picture.height);
    const [width, height] = [picture.width * scale, picture.height * scale];
    this.canvas.getContext('2d')!.drawImage(picture, (WIDTH - width) / 2, (HEIGHT - height) / 2, width, height);
    return true;
  }

  clear(): void {
    this.turn++;
    this.pad.clear();
  }

  read(): string {
    return this.canvas.toDataURL();
  }

  close(): void {
    this.turn++;
    this.pad.off();
  }
}
