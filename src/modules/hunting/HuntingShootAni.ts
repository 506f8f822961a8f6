import { UIItem } from '@/core/common/UIItem';
import { Animator, type Node, ref } from '@/engine';

/** An arrow in flight. */
export class HuntingShootAni extends UIItem {
  private _animator = ref(Animator, '');
  private _onEnd: ((arrow: Node) => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    this.node.on('animation-finished', () => this._onEnd?.(this.node), this);
  }

  /** Shoots the arrow; the callback is called when it lands. */
  initData(onEnd: (arrow: Node) => void): void {
    this._onEnd = onEnd;
    this._animator.play();
  }
}
