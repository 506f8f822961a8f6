import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, type Point, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { BosomFriendBind } from '@/network/protocol/ProtocolFormation';
import { priceOfBond } from '@/rules/battleFormations';
import type { ConfidantData } from '@/static_data/ConfidantData';
import type { GeneralData } from '@/static_data/GeneralData';
import { QUALITY_INK } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import type { DropPlace } from '../Dragging';
import { qualityOf } from './GeneralBeautyHeadItem';

/** A pair of a general and a confidant, or behind the last one the offer of one more. */
export class GeneralBeautyAutoSetItem extends UIItem implements DropPlace {
  /** Index in the list. */
  itemIndex = 0;

  private _addNode = ref(Node, 'addNode');
  private _setNode = ref(Node, 'setNode');
  private _head0 = ref(Sprite, 'setNode/head0');
  private _head1 = ref(Sprite, 'setNode/head1');
  private _spQuality = ref(Sprite, 'setNode/spQuality');
  private _spRank = ref(Sprite, 'setNode/spRank');
  private _lbName0 = ref(Label, 'setNode/lbName0');
  private _lbName1 = ref(Label, 'setNode/lbName1');
  private _spOffer = ref(Node, 'spOffer');

  private _itemData: BosomFriendBind | null = null;
  /** Pairs bought so far. */
  private _bought = 0;

  get itemData(): BosomFriendBind | null {
    return this._itemData;
  }

  private get _general(): GeneralData | undefined {
    return Account.get().role.general.getGeneralById(this._itemData?.generalId ?? 0);
  }

  private get _beauty(): ConfidantData | undefined {
    return Account.get().role.confidant.confidantsMap.get(this._itemData?.bosomFriendId ?? 0);
  }

  override onLoad(): void {
    super.onLoad();
    this._head0.node.on('touch-start', this._dragGeneral, this);
    this._head1.node.on('touch-start', this._dragBeauty, this);
  }

  initItem(pair: BosomFriendBind, index: number): void {
    this._itemData = pair;
    this.itemIndex = index;
    this._showFace(this._setNode);
    this._showGeneral();
    this._showBeauty();
  }

  initOffer(bought: number): void {
    this._bought = bought;
    this._showFace(this._addNode);
  }

  clearData(): void {
    this._itemData = null;
    this.offer('nothing');
  }

  isUnder(world: Point): boolean {
    return this.node.contains(this.node.toLocal(world));
  }

  offer(state: 'nothing' | 'place' | 'here'): void {
    this._spOffer.active = state === 'here' && this._itemData !== null;
  }

  onAdd(): void {
    const price = priceOfBond(this._bought);
    if (Account.get().role.gold < price) {
      warn('vippay.text04');
      return;
    }
    MessageBox.Show(getText('general.formation.tip.2', price), '', () => {
      ask(
        Protocol.C_2_S_CONFIDANT_BIND_GENERAL_NUM_ADD,
        {},
        Protocol.S_2_C_CONFIDANT_BIND_GENERAL_NUM,
      );
    });
  }

  private _showFace(face: Node): void {
    this._addNode.active = face === this._addNode;
    this._setNode.active = face === this._setNode;
  }

  private _showGeneral(): void {
    const general = this._general;
    const quality = general?.general_json?.qualityType;
    this._lbName0.text = general?.name ?? '';
    if (!general || !quality) {
      clearAsyncImage(this._head0);
      clearAsyncImage(this._spQuality);
      return;
    }
    this._lbName0.node.color = QUALITY_INK[quality];
    showAsyncImage(this._head0, general.generalIconFile);
    showAsyncImage(this._spQuality, VexaPath.GENERAL_QUALITY_COMMON + quality);
  }

  private _showBeauty(): void {
    const beauty = this._beauty;
    this._lbName1.text = beauty?.name ?? '';
    if (!beauty) {
      clearAsyncImage(this._head1);
      clearAsyncImage(this._spRank);
      return;
    }
    this._lbName1.node.color = beauty.nameColor;
    showAsyncImage(this._spRank, VexaPath.GENERAL_QUALITY_COMMON + qualityOf(beauty));
    showAsyncImage(this._head1, beauty.filePath);
  }

  private _dragGeneral(): void {
    if (this._general) {
      EventCenter.instance.emit(EventEnum.GENERAL_HEAD_MOVE_ID, {
        general_id: this._general.id,
        is_list: false,
      });
    }
  }

  private _dragBeauty(): void {
    if (this._beauty) {
      EventCenter.instance.emit(EventEnum.GENERAL_BEAUTY_MOVE_ID, {
        beauty_data: this._beauty,
        is_foramtion: true,
      });
    }
  }
}
