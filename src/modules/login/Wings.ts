import { Animator, Component } from '@/engine';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

const BEATS = 7;

/** Lets a crane beat its wings. */
export class Wings extends Component {
  override onLoad(): void {
    const animator = this.node.addComponent(Animator);
    StaticDataUtil.playPlistAsyncAni(animator, 'ui/world/crane', undefined, { sample: BEATS });
  }
}
