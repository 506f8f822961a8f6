import { ProgressBar, Slider } from '@/engine';

/** A slider whose track is filled up to the knob. */
export class KitSlider extends Slider {
  override get progress(): number {
    return super.progress;
  }
  override set progress(value: number) {
    super.progress = value;
    const bar = this.node.getComponent(ProgressBar);
    if (bar) {
      bar.progress = super.progress;
    }
  }
}
