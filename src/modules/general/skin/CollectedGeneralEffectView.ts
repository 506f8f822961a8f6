import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIView } from '@/core/common/UIView';
import { WonStage } from '@/core/common/WonStage';
import { assets, Label, Node, ref, WrapMode } from '@/engine';
import type { GeneralSkinRow } from '@/static_data/GeneralSkinData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { figurePath } from './figurePath';
import { REVEAL } from './reveal';

const FRAMES_A_SECOND = 10;

/** The moment in which the player has won a new look for a general. A tap ends it. */
export class CollectedGeneralEffectView extends UIView {
  private _effectNode = ref(Node, 'effect_node');
  private _stage = ref(WonStage, 'bg');
  private _name = ref(Label, 'bg/foot/name');

  private _skinId = 0;

  override init(skinId: number): void {
    this._skinId = skinId;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this.disposeSelf, this);
  }

  override start(): void {
    super.start();
    const { generalSkin } = StaticData.instance;
    const skin = generalSkin.getItemById(this._skinId);
    // The row before that of a look is the person himself.
    this._name.text = generalSkin.getItemById(this._skinId - 1)?.name ?? '';
    if (skin?.icon) {
      this._play(REVEAL.burst, WrapMode.Normal, () => this._reveal(skin));
    }
  }

  private _reveal({ name, qualityType, icon, Content }: GeneralSkinRow): void {
    if (!this.isValid) {
      return;
    }
    this._play(REVEAL.glory, WrapMode.Loop);
    this._stage.node.active = true;
    this._stage.present(
      {
        title: getText('won.dress'),
        name,
        quality: qualityType,
        picture: portraitOf(icon),
        shape: 'person',
        saying: Content?.[0]?.content,
      },
      () => this.disposeSelf(),
    );
  }

  private _play(path: string, wrapMode: WrapMode, onEnd: (() => void) | null = null): void {
    const effect = new SingleEffectNode();
    effect.sample = FRAMES_A_SECOND;
    effect.finishCallBack = onEnd;
    this._effectNode.addChild(effect);
    effect.load(path, true, wrapMode, true, null, onEnd);
  }
}

/** A large picture lies beside the head, if there is any; else the painting to below his belt does. */
function portraitOf(icon: string): string {
  const head = picturePath(icon);
  const large = `${head}_1`;
  return assets.folder.find(large, '.webp', '.png', '.jpg') ? large : figurePath(head);
}
