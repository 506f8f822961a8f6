import { VexaPath } from '@/config/VexaPath';
import { Animator, Component, ref, WrapMode } from '@/engine';
import { playAsyncAni } from '@/utils/asyncPictures';

/** Plays one of the stable's effects round and round; without one its node is hidden. */
export class LoopedEffect extends Component {
  private _animator = ref(Animator, '');
  private _name = '';

  show(name: string): void {
    if (name === this._name) {
      return;
    }
    this._name = name;
    this.node.active = false;
    if (name) {
      const path = VexaPath.HORSE_UI + name;
      playAsyncAni(this._animator, path, () => {
        this._animator.play(path, WrapMode.Loop);
        // Hidden if the effect was ended while it loaded.
        this.node.active = this._name !== '';
      });
    }
  }
}
