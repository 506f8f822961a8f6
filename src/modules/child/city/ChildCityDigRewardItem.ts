import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, Sprite, tween } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';

/** Id of the card that counts for any skill. */
const ANY_SKILL = 17;
/** Seconds for which a hollow stays empty. */
const EMPTY = 1;

/** Hollow with one kind of find. */
export class ChildCityDigRewardItem extends UIItem {
  private _sp = ref(Sprite, 'sp');
  private _name = ref(Label, 'name');
  private _glow = ref(Node, 'sp');

  private _kind = 0;

  get kind(): number {
    return this._kind;
  }

  get picture(): string {
    return picturePath(this._row?.icon);
  }

  private get _row() {
    const { skillCard, types } = StaticData.instance;
    return this._kind === REWARD_GOODS_TYPE.SKILL_CARD
      ? skillCard.getItemById(ANY_SKILL)
      : types.getCostTypeById(this._kind);
  }

  initItem(kind: number): void {
    this._kind = kind;
    this._name.text = this._row?.name ?? '';
    showAsyncImage(this._sp, this.picture);
  }

  /** Shows all kinds without a hollow of their own; a tap lists them. */
  showRest(kinds: readonly number[]): void {
    const { types } = StaticData.instance;
    const names = kinds.map((kind) => types.getCostTypeById(kind)?.name ?? '');
    this._name.text = getText('child.dig.more');
    showAsyncImage(this._sp, 'ui/sign/search');
    this.node.on('click', () => MessageBox.Show(names.join('、'), '', null, null, '', '', 0, true));
  }

  /** Empties the hollow for a moment. */
  take(): void {
    this._glow.opacity = 0;
    tween(this._glow).delay(EMPTY).to(0.2, { opacity: 255 }).start();
  }
}
