import { Animator, Component } from '@/engine';
import { playPlistAsyncAni } from '@/utils/asyncPictures';

/** Plays all pictures of an atlas, again and again. */
export class FrameLoop extends Component {
  atlas = '';
  /** Pictures a second. */
  sample = 6;

  override onLoad(): void {
    const animator = this.node.addComponent(Animator);
    playPlistAsyncAni(animator, this.atlas, undefined, { sample: this.sample });
  }
}
