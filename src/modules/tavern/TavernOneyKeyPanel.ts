/*
 * Edits the settings of automatic talks and starts them once the player confirms. Loading first
 * pairs toggles with gods, then copies the tavern's settings into the toggles. OK writes them back
 * to the tavern before the message box opens, because the box's hint is worked out from the stored
 * values. Only the confirmation sends the configuration, emits the event that starts the talks and
 * closes the panel.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { Tavern } from '@/cache/tavern/Tavern';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { TAVERN_NPC_TYPE } from '@/core/enum/TavernEnum';
import { EditBox, Label, Node, ref, Toggle } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

/** Settings of automatic talks: guests, number, and the way to new guests. */
export class TavernOneyKeyPanel extends UIView {
  private _editbox = ref(EditBox, 'frame/editbox');
  private _toggleDrink = ref(Toggle, 'frame/ways/toggleDrink');
  private _toggleCity = ref(Toggle, 'frame/ways/toggleCity');
  private _toggleGeneral = ref(Toggle, 'frame/toggleGeneral');
  private _toggleSpeGeneral = ref(Toggle, 'frame/toggleSpeGeneral');
  private _toggleGodAll = ref(Toggle, 'frame/toggleGodAll');
  private _toggleLayout = ref(Node, 'frame/toggleLayout');
  private _toggleSpeGod = ref(Toggle, 'frame/toggleLayout/toggleSpeGod');
  private _btnOk = ref(Node, 'frame/btnOk');
  private _btnCancel = ref(Node, 'frame/btnCancel');
  private _btnClose = ref(Node, 'frame/btnClose');

  /**
   * Starts at 0 on each opening, and OK only warns until a number has been entered.
   */
  private _count = 0;
  /** Toggles by the gods' ids. */
  private readonly _gods = new Map<number, Toggle>();
  /** Toggles for gods, including unused ones. */
  private _godToggles: Toggle[] = [];

  override onLoad(): void {
    super.onLoad();
    for (const button of [this._btnClose, this._btnCancel]) {
      button.on('click', this.disposeSelf, this);
    }
    this._btnOk.on('click', this._doSure, this);
    this._editbox.node.on('editing-ended', this._onEditEnd, this);
    // Must run before _initData, which reads the toggles and the map of gods filled here.
    this._loadGods();
    this._initData();
    this._toggleGodAll.node.on('toggle', this._onClickToggle, this);
  }

  private get _tavern(): Tavern {
    return Account.get().role.tavern;
  }

  private _loadGods(): void {
    const gods = StaticData.instance.npcDialog.getInfosByType(TAVERN_NPC_TYPE.GOD);
    this._godToggles = this._toggleLayout.children
      .flatMap((node) => node.getComponent(Toggle) ?? [])
      .filter((toggle) => toggle !== this._toggleSpeGod);
    for (const [index, toggle] of this._godToggles.entries()) {
      // Toggles and gods are paired by position. With 3 gods and 5 toggles, the last two toggles
      // are hidden and stay out of the map.
      const god = gods[index];
      toggle.node.active = god !== undefined;
      toggle.node.on('toggle', this._onClickToggle, this);
      const label = toggle.node.find('desc')?.getComponent(Label);
      if (god && label) {
        label.text = god.name;
        this._gods.set(god.ident, toggle);
      }
    }
  }

  private _initData(): void {
    const { supremacy } = Account.get().role;
    const { TAVERN_GOD, INSIGHT_PURPLE } = SUPREMACY_FUNTION_TYPE;
    if (!supremacy.isFunctionOpen(TAVERN_GOD, false)) {
      // Locking comes first and does not clear anything: the stored states are still set below.
      [this._toggleGodAll, this._toggleSpeGod, ...this._godToggles].forEach(bar);
    }
    if (!supremacy.isFunctionOpen(INSIGHT_PURPLE, false)) {
      bar(this._toggleSpeGeneral);
    }
    const { isDrink, isGeneral, isSpeGeneral, isNpc, isBackNpc, autoNpcList } = this._tavern;
    // One flag stands for both ways, so just one of the two toggles is checked.
    (isDrink ? this._toggleDrink : this._toggleCity).setSilently(true);
    this._toggleGeneral.setSilently(isGeneral);
    this._toggleSpeGeneral.setSilently(isSpeGeneral);
    this._toggleGodAll.setSilently(isNpc);
    this._toggleSpeGod.setSilently(isBackNpc);
    for (const [id, toggle] of this._gods) {
      toggle.setSilently(autoNpcList.includes(id));
    }
  }

  /** A text without digits changes nothing. */
  private _onEditEnd(): void {
    // Drops everything but digits: "1a2" counts as 12 and "-5" as 5.
    const digits = this._editbox.text.replace(/\D/g, '');
    if (digits !== '') {
      this._count = Number(digits);
    }
    // Writes the accepted number back. Text without digits brings back the earlier number, and 0
    // leaves the field empty.
    this._editbox.text = this._count || '';
  }

  /** Selects all gods, or a single one. */
  private _onClickToggle(toggle: Toggle): void {
    const all = [...this._godToggles, this._toggleSpeGod];
    if (toggle !== this._toggleGodAll) {
      // A single change only updates the toggle for all, which is checked exactly when each of the
      // others is. Set silently, it does not pass its state back to them.
      this._toggleGodAll.setSilently(all.every(({ isChecked }) => isChecked));
      return;
    }
    for (const one of all) {
      // Silent as well, or every toggle would call this handler again.
      one.setSilently(toggle.isChecked);
    }
  }

  private _doSure(): void {
    if (this._count === 0) {
      warn('dialog.recruit.autotalkingexplain');
      return;
    }
    // Has to precede _isNobodyWanted, which reads the tavern and not the toggles.
    this._store();
    const option = new MessageBoxOption(getText('dialog.tavern.text28'));
    option.tips = this._isNobodyWanted ? getText('dialog.tavern.text39') : '';
    option.success = () => {
      Account.get().role.sendGameConfigData();
      EventCenter.instance.emit(EventEnum.TAVERN_AUTO_DRINK);
      this.disposeSelf();
    };
    MessageBox.Show(option);
  }

  private _store(): void {
    // Just the gods paired with a toggle are in this map, so hidden toggles add no id.
    const chosen = [...this._gods].filter(([, toggle]) => toggle.isChecked);
    Object.assign(this._tavern, {
      autoCount: this._count,
      isDrink: this._toggleDrink.isChecked,
      isGeneral: this._toggleGeneral.isChecked,
      isSpeGeneral: this._toggleSpeGeneral.isChecked,
      isNpc: this._toggleGodAll.isChecked,
      isBackNpc: this._toggleSpeGod.isChecked,
      autoNpcList: chosen.map(([id]) => id),
    } satisfies Partial<Tavern>);
  }

  private get _isNobodyWanted(): boolean {
    const { isGeneral, isSpeGeneral, isNpc, isBackNpc, autoNpcList } = this._tavern;
    // True only if all four flags are off and no single god is listed; the box then shows an extra
    // hint.
    return !(isGeneral || isSpeGeneral || isNpc || isBackNpc) && autoNpcList.length === 0;
  }
}

/** Locks a toggle, which keeps its state. */
function bar(toggle: Toggle): void {
  // Blocks input only. The code can still set the state, as _initData does after locking.
  toggle.interactable = false;
  const label = toggle.node.find('desc');
  if (label) {
    label.color = INK.dim;
  }
}
