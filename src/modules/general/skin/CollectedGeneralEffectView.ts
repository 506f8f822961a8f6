import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { assets, Label, Node, ref, Sprite, WrapMode } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { figurePath } from './figurePath';
import { REVEAL } from './reveal';

const FRAMES_A_SECOND = 10;

/** The moment in which the player has won a new look for a general. A tap ends it. */
export class CollectedGeneralEffectView extends UIView {
  private _effectNode = ref(Node, 'effect_node');
  private _bg = ref(Node, 'bg');
  private _title = ref(Label, 'bg/title');
  private _name = ref(Label, 'bg/name');
  private _avatar = ref(Sprite, 'bg/avatar');

  private _skinId = 0;

  override init(skinId: number): void {
    this._skinId = skinId;
  }

  override onLoad(): void {
    super.onLoad();
    this._bg.active = false;
    this.node.on('touch-end', this.disposeSelf, this);
  }

  override start(): void {
    super.start();
    const { generalSkin } = StaticData.instance;
    const skin = generalSkin.getItemById(this._skinId);
    if (!skin) {
      return;
    }
    this._title.text = skin.name;
    this._title.node.color = QUALITY_INK[skin.qualityType];
    // The row before that of a look is the person himself.
    this._name.text = generalSkin.getItemById(this._skinId - 1)?.name ?? this._name.text;
    if (skin.icon) {
      showAsyncImage(this._avatar, portraitOf(skin.icon));
      this._play(REVEAL.burst, WrapMode.Normal, () => this._reveal());
    }
  }

  private _reveal(): void {
    if (!this.isValid) {
      return;
    }
    this._play(REVEAL.glory, WrapMode.Loop);
    this._bg.active = true;
    shine(this._avatar.node, '34-Develop');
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
