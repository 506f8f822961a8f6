/*
 * Gives the node an animator when it loads and plays the crane's pictures with a sample of 7.
 */
import { Animator, Component } from '@/engine';
import { playPlistAsyncAni } from '@/utils/asyncPictures';

const BEATS = 7;

/** Lets a crane beat its wings. */
export class Wings extends Component {
  override onLoad(): void {
    const animator = this.node.addComponent(Animator);
    playPlistAsyncAni(animator, 'ui/world/crane', undefined, { sample: BEATS });
  }
}
