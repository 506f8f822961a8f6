import { VexaPath } from '@/config/VexaPath';
import { loadFor } from '@/core/manager/loadFor';
import { AnimationClip, Animator, Component, ref, SpriteAtlas } from '@/engine';
import { type AniPlayData, AniPlayTotalData } from './AniPlayTotalData';

/**
 * Frames per second of each movement, by the end of the clip's name: grazing, raising the head, standing, swishing
 * the tail and lowering the head.
 */
const PACES: Record<string, number> = { cc: 3, tt: 5, dj: 4, sw: 14, dt: 5 };

/** A horse in the yard of the mansion. All its clips share the pictures of its breed. */
export class MansionHorse extends Component {
  private _animator = ref(Animator, '');

  private _data: AniPlayTotalData | null = null;

  /** Begins a sequence with its first clip. */
  play(anis: readonly AniPlayData[]): void {
    const data = new AniPlayTotalData(anis);
    const { aniFile } = data.curAni;
    const breed = /\d/.exec(aniFile)?.[0] ?? 1;
    this._data = data;
    loadFor(this, `${VexaPath.HORSE_UI}horse${breed}`, SpriteAtlas, (atlas) => {
      for (const name of new Set(anis.map((ani) => ani.aniFile))) {
        const pace = PACES[name.slice(-2)] ?? PACES.dj;
        this._animator.addClip(new AnimationClip(name, atlas.frames, pace));
      }
      this._animator.play(aniFile);
    });
  }

  override onLoad(): void {
    this.node.on('animation-finished', this._onFinished, this);
  }

  private _onFinished(): void {
    if (this._data) {
      this._animator.play(this._data.next());
    }
  }
}
