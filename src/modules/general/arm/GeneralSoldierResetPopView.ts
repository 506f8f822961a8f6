/*
 * Offers a general two other soldiers at a price and lets the player swap his present pair for
 * them. The record handed to init is what the display methods read, so init must have run before
 * start, which already needs its id. Clicks on reset, replace and the locks lead to requests, and
 * the record changes when the answers reach the handlers registered in start. Those write through
 * _store first and redraw afterwards.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { showGeneral } from '@/cache/general/showGeneral';
import { announce } from '@/core/common/announce';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { SoldierType } from '@/core/enum/ServerRetEnum';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Node, ref, type Toggle, ToggleGroup } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { priceOfReset } from '@/rules/soldiers';
import { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { SoldierFigure } from './SoldierFigure';
import { SoldierPair } from './SoldierPair';

/** The VIP level or the city level from which on one of the soldiers can be kept. */
const VIP_TO_LOCK = 8;
const CITY_TO_LOCK = 200;
const PRICE_YELLOW = 0xffffcc;
/** Value of the request that takes the offer. */
const TAKE = 0;
/**
 * States of a lock, in the request and in its answer alike. Locking is the zero, so a state has to
 * be compared with these constants and not tested for truth.
 */
const LOCK = 0;
const UNLOCK = 1;

/**
 * Fields of the general that an answer may change here; _store accepts no others.
 */
type Field =
  | 'soldier_id_1'
  | 'soldier_id_2'
  | 'battle_soldier_id'
  | 'rebuild_soldier_id_1'
  | 'rebuild_soldier_id_2'
  | 'lock_soldier_id';

/** Exchanges the soldiers of a general for others of their level: he is offered two, and takes both or none. */
export class GeneralSoldierResetPopView extends UIView {
  private _current = ref(SoldierPair, 'left');
  private _offered = ref(SoldierPair, 'right');
  private _hint = ref(Node, 'hint');
  /** The outlines of two who are still to come. */
  private _newcomers = [1, 2].map((place) => ref(SoldierFigure, `hint/newcomer${place}`));
  /**
   * The toggles stand in the order of soldier_id_1 and soldier_id_2, because _showLocks finds the
   * soldier of a toggle by its index.
   */
  private _locks = ref(ToggleGroup, 'left/lockTc');
  private _replaceBtn = ref(Button, 'replaceBtn');

  private _generalData = new GeneralData();
  /** The place of the soldiers who fight: 1 or 2. */
  private _battleIndex = 1;
  /** Skins that are no news. */
  private readonly _hadSkins = new Set<number>();

  override init(general: GeneralData): void {
    this._generalData = general;
    // The place is kept instead of the id, since an exchange replaces the ids. A fighter who is
    // not soldier_id_1 counts as the second.
    this._battleIndex = general.battle_soldier_id === general.soldier_id_1 ? 1 : 2;
    this._redraw();
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_REBUILD_SOLDIER_IDS, this._onOffer);
    this.hear(Protocol.S_2_C_REBUILD_SOLDIER_RES, this._onTaken);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK, this._onLock);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, this._onSkinInfoNetworkCallback);
    this.on(EventEnum.GENERAL_SOLDIER_SKIN_SEL_OR_UNSEL, this._redraw);
    this.on(EventEnum.GENERAL_LOAD_FINISHED, this._redraw);
    // The answer fills _hadSkins, which keeps _announceSkins quiet about skins the general has
    // already.
    this.watch(Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO, {
      general_id: this._generalData.id,
    });
  }

  override disposeSelf(): void {
    super.disposeSelf();
    EventCenter.instance.emit(EventEnum.GENERAL_RESET_SOLDIER_CLOSE);
  }

  // Display

  private _redraw(): void {
    this._showCurrent();
    this._showOffered();
    this._showLocks();
  }

  private _showCurrent(): void {
    const { soldier_id_1, soldier_id_2 } = this._generalData;
    this._current.show(soldier_id_1, soldier_id_2);
    // Either level is enough, and both limits are inclusive: VIP 8 with a city of level 1 shows
    // the locks, and so does VIP 0 with a city of level 200.
    const canLock =
      Account.get().role.vipLevel >= VIP_TO_LOCK ||
      Account.get().role.mainCity.getBuildLevelById(BuildEnum.MAIN_CITY) >= CITY_TO_LOCK;
    this._locks.node.active = canLock;
  }

  private _showOffered(): void {
    const general = this._generalData;
    const { rebuild_soldier_id_1: first, rebuild_soldier_id_2: second } = general;
    // A zero in either field means that no offer stands; the hint with the outlines is then
    // visible.
    const isOffered = first > 0 && second > 0;
    if (isOffered) {
      this._offered.show(first, second);
    }
    this._hint.active = !isOffered;
    for (const [index, newcomer] of this._newcomers.entries()) {
      // Who will come is not known before the offer, so the outlines take the shapes of the
      // present soldiers.
      newcomer.show(StaticData.instance.soldier.getSoldierById(this._soldierAt(index)));
    }
    // Taking an offer leaves the rebuild fields filled, so a taken offer is recognised by
    // comparison. If 31 and 42 were offered and the general now has 31 and 42, the button goes
    // dead; the same two in reverse order would still count as an offer.
    const isTaken = first === general.soldier_id_1 && second === general.soldier_id_2;
    this._replaceBtn.interactable = isOffered && !isTaken;
  }

  private _showLocks(): void {
    for (const [index, toggle] of this._locks.toggles.entries()) {
      const isLocked = this._soldierAt(index) === this._generalData.lock_soldier_id;
      // Set silently, because a mere redraw must not run onLockToggle and send a request.
      toggle.setSilently(isLocked);
      for (const [mark, isSeen] of [
        ['spLock', isLocked],
        ['spUnLock', !isLocked],
      ] as const) {
        const node = toggle.node.find(mark);
        if (node) {
          node.active = isSeen;
        }
      }
    }
  }

  /**
   * Counts from 0, whereas _battleIndex and the slot of a lock count from 1.
   */
  private _soldierAt(index: number): number {
    const { soldier_id_1, soldier_id_2 } = this._generalData;
    return [soldier_id_1, soldier_id_2][index];
  }

  /** Writes what has changed into the roster as well as into the record that the screen was opened with. */
  private _store(generalId: number, changes: Partial<Record<Field, number>>): void {
    const { general } = Account.get().role;
    // An answer may concern a general other than the one on screen; then the roster alone is
    // changed.
    if (generalId === this._generalData.id) {
      Object.assign(this._generalData, changes);
    }
    for (const [field, value] of Object.entries(changes)) {
      // Object.entries widens the keys to plain strings, hence the cast; the type of changes has
      // already restricted them.
      general.amendGeneralData(generalId, value, field as Field);
    }
  }

  // Reset

  _resetClickEvent(): void {
    const { role } = Account.get();
    const { isRebuildSoldierFree: free, rebuildSoldierNums: paid } = role.general;
    const isLocked = this._locks.checked !== null;
    const discount = role.getDiscountById(DISCOUNT_TYPE.SOLDIER_REBUILD);
    const price = priceOfReset({ free, paid, isLocked, discount });
    // Exactly the price is enough: at a price of 50, a player with 50 gold is asked and one with
    // 49 gets the notice.
    if (role.gold < price) {
      inform('dialog.rebuild.error1');
      return;
    }
    // A lock uses up no free reset but has its price: with two free ones left and a soldier
    // locked, the player is still asked to pay.
    const isFree = free > 0 && !isLocked;
    const question = isFree ? getText('dialog.rebuild.text1') : askPrice(price);
    const tip = ConsumeTipEnum.SOLDIER_REBUILD;
    MessageBox.Show(question, '', () => this._sendReset(), null, '', '', tip);
  }

  /**
   * Neither the price nor the lock goes along, just the general. The answer arrives in _onOffer.
   */
  private _sendReset(): void {
    ask(
      Protocol.C_2_S_REBUILD_SOLDIER,
      { general_id: this._generalData.id },
      Protocol.S_2_C_REBUILD_SOLDIER_IDS,
    );
  }

  private _onOffer(answer: Answers['S_2_C_REBUILD_SOLDIER_IDS']): void {
    const { general_id, soldier_id_1, soldier_id_2 } = answer;
    void AudioMgr.instance.playSfx('18-Rebuild');
    // The answer calls the offered two soldier_id_1 and soldier_id_2 as well. They belong in the
    // rebuild fields, as the general keeps his own soldiers until _onTaken. Storing comes before
    // _showOffered, which reads the record.
    this._store(general_id, {
      rebuild_soldier_id_1: soldier_id_1,
      rebuild_soldier_id_2: soldier_id_2,
    });
    this._showOffered();
    this._offered.present();
    this._announceSkins(soldier_id_1, soldier_id_2);
  }

  private _announceSkins(...ids: number[]): void {
    for (const id of ids) {
      const soldier = StaticData.instance.soldier.getSoldierById(id);
      if (soldier?.isSkin === SoldierType.SOLDIER_SKIN && !this._hadSkins.has(id)) {
        // Remembered at once, so that a skin offered twice, in one answer or in a later one, is
        // announced a single time.
        this._hadSkins.add(id);
        announce(ViewModule.GENERAL_GET_SKIN_VIEW, soldier);
      }
    }
  }

  private _onSkinInfoNetworkCallback({
    general_id,
    skins,
  }: Answers['S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO']): void {
    if (general_id === this._generalData.id) {
      for (const skin of skins) {
        this._hadSkins.add(skin);
      }
    }
  }

  // Replacement

  _replaceClickEvent(): void {
    const { id: general_id } = this._generalData;
    ask(
      Protocol.C_2_S_REBUILD_SOLDIER_RES,
      { general_id, op: TAKE },
      Protocol.S_2_C_REBUILD_SOLDIER_RES,
    );
  }

  private _onTaken(answer: Answers['S_2_C_REBUILD_SOLDIER_RES']): void {
    const { general_id, op, soldier_id_1, soldier_id_2 } = answer;
    if (op !== TAKE) {
      return;
    }
    // The newcomer in the fighter's place fights on: with _battleIndex 2 and the new soldiers 31
    // and 42, it is 42.
    const battle_soldier_id = this._battleIndex === 1 ? soldier_id_1 : soldier_id_2;
    this._store(general_id, { soldier_id_1, soldier_id_2, battle_soldier_id });
    this._redraw();
    this._current.present();
    showGeneral(Account.get().role.general.getGeneralById(general_id) ?? null);
  }

  // Locks

  /** The lock is seen once the server has set it. */
  onLockToggle(toggle: Toggle, slot: string): void {
    const soldier_id = this._soldierAt(Number(slot) - 1);
    // Must be read before _showLocks, which sets the toggles back to the stored lock and would
    // wipe out what the player has just tapped.
    const isLocking = toggle.isChecked;
    this._showLocks();
    if (isLocking) {
      // Nothing has to be undone if the player declines, since the toggle already shows the old
      // state again.
      MessageBox.Show(getText('dialog.rebuild.text3'), '', () => this._sendLock(soldier_id, LOCK));
    } else {
      this._sendLock(soldier_id, UNLOCK);
    }
  }

  private _sendLock(soldier_id: number, state: number): void {
    const { id: general_id } = this._generalData;
    Connection.get().send(Protocol.C_2_S_GENERAL_EXTRA_SET_SOLDIER_LOCK, {
      general_id,
      soldier_id,
      state,
    });
  }

  private _onLock(answer: Answers['S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK']): void {
    const { general_id, soldier_id, state } = answer;
    if (Account.get().role.general.getGeneralById(general_id)) {
      // There is one field for the lock, so locking the second soldier replaces a lock on the
      // first, and 0 stands for none.
      this._store(general_id, { lock_soldier_id: state === LOCK ? soldier_id : 0 });
      this._showLocks();
    }
  }

  // Skins

  _skinClickEvent(): void {
    UIManager.instance.open(ViewModule.GENERAL_SKIN_LIST_VIEW, this._generalData);
  }
}

function askPrice(price: number): string {
  const sum = StringUtil.rich(`{0}${getText('gold')}`, PRICE_YELLOW);
  const question = `${getText('dialog.rebuild.text2')}${sum}\n${getText('notice.delcdtime2')}`;
  // The number is filled in last, into the {0} that the coloured part carries, so that it shares
  // the yellow of the word for gold.
  return StringUtil.format(question, price);
}
