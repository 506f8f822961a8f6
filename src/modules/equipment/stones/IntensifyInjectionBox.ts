import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { askForDetails } from '@/cache/equipment/equipmentDetails';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { EventEnum } from '@/core/enum/EventEnum';
import type { ATTACK_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ease, Node, Picture, type PointerInput, ref, refs, type Toggle, tween } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { stoneFor, topRateByStones } from '@/rules/rebuild';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { isInjected, isRebuilt, NOTHING_OFFERED, RATES } from '../com/rates';
import { RebuildSlotBox } from '../rebuild/RebuildSlotBox';
import { type StoneInfo, StoneToggle } from './StoneToggle';

const CAPTIONS = ['equipment.injection.bj', 'equipment.injection.fj', 'equipment.injection.js'];
const FLIGHT = 0.35;

/** Raises the rates of the item in the slot point by point, with stones. */
export class IntensifyInjectionBox extends RebuildSlotBox {
  /** Toggles in the order of `RATES`. */
  _toggles = refs(StoneToggle);

  private _btnRebuildAttGet = ref(Node, 'content3/btnRebuildAttGet');
  private _stoneSynthesis = ref(Node, 'stoneSynthesis');
  private _flyingStone = ref(Picture, 'flying_stone');

  /** The player's stones; the panel in which they are composed reads them here. */
  _attStoneList: Answers['S_2_C_ATT_STONE_INFO'] | null = null;

  /** The chosen stone, and the rate that it raises: 1 to 3, 0 for none. */
  private _tag = 0;
  private _stoneID = 0;
  private _stoneName = '';
  private _stoneNum = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_ATT_STONE_INFO, this._onAttStoneInfo);
    this.hear(Protocol.S_2_C_REBUILD_EQUIPMENT_ATT_STONE, this._rebuildEquipmentAttStone);
  }

  override onEnable(): void {
    super.onEnable();
    this._askForStones();
  }

  /** The server tells of all stones, whatever it is asked for. */
  private _askForStones(): void {
    this.watch(Protocol.C_2_S_ATT_STONE_INFO, { id: 0, num: 0 });
  }

  protected override _initRebuildPanel(): void {
    super._initRebuildPanel();
    this._updateStoneInfo();
    this._showOffer();
  }

  private _showOffer(): void {
    this._btnRebuildAttGet.active = this._inPutCom !== null && isInjected(this._rebuildInfo);
  }

  protected override _putEquipmentCheck(): void {
    super._putEquipmentCheck();
    this._askForStones();
  }

  // Stones

  private _onAttStoneInfo(info: Answers['S_2_C_ATT_STONE_INFO']): void {
    this._attStoneList = info;
    const sorts = info.attStone.map(({ ident, count }): [number, number] => [ident, count]);
    Account.get().role.material.updateResourceById(REWARD_GOODS_TYPE.ATTSTONE, sorts);
    this._updateStoneInfo();
  }

  /** Shows the stone for the next point, whose grade grows with the rate. */
  private _updateStoneInfo(): void {
    for (const [index, { kind, value }] of RATES.entries()) {
      const item = this._inPutCom;
      const stone = item ? findStone(kind, item[value]) : undefined;
      const toggle = this._toggles[index];
      const count = this._getAttrNumberById(stone?.ident ?? 0);
      toggle.show(index + 1, getText(CAPTIONS[index]), stone, count);
      if (toggle.isChecked) {
        this._choose(toggle.info);
      }
    }
  }

  _getAttrNumberById(stone: number): number {
    return this._attStoneList?.attStone.find(({ ident }) => ident === stone)?.count ?? 0;
  }

  attStoneSelect(toggle: Toggle): void {
    this._choose(toggle.node.getComponent(StoneToggle)?.info ?? null);
  }

  private _choose(info: StoneInfo | null): void {
    if (info) {
      this._tag = info.tag;
      this._stoneID = info.stone_id;
      this._stoneName = info.stone_name;
      this._stoneNum = info.stone_num;
    }
  }

  // Injection

  _btnRebuildAttCallBack(): void {
    const item = this._inPutCom;
    const kind = RATES[this._tag - 1];
    // A point that waits is taken before the next one is added.
    const waiting = kind ? Math.max(0, this._rebuildInfo[kind.offer]) : 0;
    const rate = item && kind ? item[kind.value] + waiting : 0;
    if (!item) {
      warn('dialog.intensify.error9');
    } else if (item.dbId <= 0) {
      warn('dialog.intensify.appendError');
    } else if (isRebuilt(this._rebuildInfo)) {
      // The stone's point would take the place of what the player has paid gold for.
      warn('smithy.undecided');
    } else if (rate >= topRateByStones(Account.get().role.level)) {
      warn('dialog.intensify.error17_1', this._stoneName);
    } else if (this._stoneNum === 0) {
      warn('dialog.intensify.appendError1', this._stoneName);
    } else if (this._tag > 0 && this._stoneID > 0) {
      if (isInjected(this._rebuildInfo)) {
        // Else the next stone might take the place of this point.
        this._takeOffer();
      }
      if (waiting > 0 && findStone(kind.kind, rate)?.ident !== this._stoneID) {
        // It has led to where another stone is needed. The player sees that one first.
        return;
      }
      const request = { stoneId: this._stoneID };
      ask(
        Protocol.C_2_S_REBUILD_EQUIPMENT_ATT_STONE,
        request,
        Protocol.S_2_C_REBUILD_EQUIPMENT_ATT_STONE,
        // The point of the stone before this one becomes the item's own.
        { onAnswer: () => this._followFromAfar(item.dbId) },
      );
    }
  }

  private _rebuildEquipmentAttStone({
    stoneId,
  }: Answers['S_2_C_REBUILD_EQUIPMENT_ATT_STONE']): void {
    const stone = StaticData.instance.attrStone.json[stoneId];
    const kind = RATES.find((rate) => rate.kind === stone?.effectType);
    if (!stone || !kind || !this._inPutCom) {
      warn('smithy.notKept');
      return;
    }
    if (isInjected(this._rebuildInfo)) {
      // The point before this one has become the item's own.
      askForDetails(this._inPutCom.dbId);
    }
    const data = { ...NOTHING_OFFERED, [kind.offer]: 1 };
    Object.assign(this._rebuildInfo, data);
    const held = this._attStoneList?.attStone.find(({ ident }) => ident === stoneId);
    if (held) {
      held.count--;
    }
    this._showOffer();
    if (this.node.activeInScene) {
      const shown = { select_com: this._inPutCom, data, isstone: true };
      EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_REBUILD_RIGHT_INFO, shown);
      this._throw(stone, this._toggles[RATES.indexOf(kind)].node);
    }
  }

  /** The stone leaves its socket and melts into the item. */
  private _throw(stone: AttrStoneRow, socket: Node): void {
    const { node } = this._flyingStone;
    this._flyingStone.path = picturePath(stone.icon);
    node.position = this.node.toLocal(socket.toWorld());
    node.opacity = 255;
    const { x, y } = this._anvil.node;
    tween(node)
      .to(FLIGHT, { x, y }, ease.sineIn)
      .call(() => {
        node.opacity = 0;
        this._anvil.strike();
      })
      .start();
  }

  _injectionChangeCallBack(): void {
    this._takeOffer();
  }

  protected override _onApplied(): void {
    shine(this._anvil.node);
    this._askForStones();
  }

  // The panel for composing stones

  pageBtnClick(_event: PointerInput, page: string): void {
    this._stoneSynthesis.active = page === 'openSynthesisBox';
  }
}

/** The stone that raises a rate by its next point. */
const findStone = (kind: ATTACK_TYPE, rate: number): AttrStoneRow | undefined =>
  stoneFor(Object.values(StaticData.instance.attrStone.json), kind, rate);
