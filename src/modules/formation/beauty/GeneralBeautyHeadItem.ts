import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** The quality as which a beauty's head is framed, by her rank. */
const QUALITIES = [2, 3, 6, 7] as const;
export const qualityOf = ({ iconType }: ConfidantData): number =>
  QUALITIES[iconType] ?? QUALITIES[0];

/** A confidant's head in a column from which the player chooses her or drags her away. */
export class GeneralBeautyHeadItem extends UIItem {
  private _spIcon = ref(Sprite, 'spIcon');
  private _spSelected = ref(Node, 'spSelected');
  private _lbLvl = ref(Label, 'lbLvl');
  private _lbName = ref(Label, 'lbName');
  private _typeSp = ref(Sprite, 'typeSp');
  private _ground = ref(KitSprite, 'ground');

  private _moduleType = HEAD_MODULE_TYPE.NONE;
  private _beautyData: ConfidantData | null = null;

  get beautyData(): ConfidantData | null {
    return this._beautyData;
  }

  override onLoad(): void {
    super.onLoad();
    const { node } = this._spIcon;
    node.on('touch-start', this._startDrag, this);
    node.on('touch-end', this.headClickEndEvent, this);
  }

  initItem(beauty: ConfidantData): void {
    this._beautyData = beauty;
    this._lbName.text = beauty.name;
    this._lbName.node.color = beauty.nameColor;
    this._lbLvl.text = `Lv${beauty.dearLv}`;
    this._ground.part = `ui/kit/cells/${qualityOf(beauty)}`;
    showAsyncImage(this._spIcon, beauty.filePath);
    showAsyncImage(this._typeSp, attrIcon(beauty.attrType));
  }

  setItemMoudleType(type: HEAD_MODULE_TYPE): void {
    this._moduleType = type;
  }

  /** A tap, or the same by a list that chooses for the player. */
  headClickEndEvent(): void {
    if (this._spSelected.active) {
      return;
    }
    this.selectStatus(true);
    if (this._moduleType === HEAD_MODULE_TYPE.GENERAL_FORMATION) {
      EventCenter.instance.emit(EventEnum.GENERAL_BEAUTY_SELECT_HEAD, this);
    } else if (this._moduleType === HEAD_MODULE_TYPE.GENERAL_BEAUTY_AUTO_SET) {
      EventCenter.instance.emit(EventEnum.GENERAL_BEAUTY_SELECT_HEAD_AUTO_SET, this);
    }
  }

  selectStatus(isSelected: boolean): void {
    this._spSelected.active = isSelected;
  }

  clearData(): void {
    this.selectStatus(false);
    this._beautyData = null;
  }

  private _startDrag(): void {
    if (this._beautyData) {
      EventCenter.instance.emit(EventEnum.GENERAL_BEAUTY_MOVE_ID, {
        beauty_data: this._beautyData,
        is_foramtion: false,
      });
    }
  }
}

/** The sign of what a confidant strengthens; one more than there are stands for everything. */
export const attrIcon = (attrType: number): string =>
  `${VexaPath.GENERAL_ICON}ui_d_1016_${attrType - 1}`;
