/*
 * Lets the player choose guests, with the tavern's state as the source and target instead of the
 * assistant's settings. onLoad pairs each toggle of the layout with a guest through _prepare, and
 * the tap handlers and _store work on these pairs. On saving, _store fills the tavern's fields and
 * the overridden _send then sends the game configuration.
 */
import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { NPC_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, Toggle } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { AssistantSetBase } from './AssistantSetBase';
import { shut } from './shut';

const { SPECIAL_GENERAL, SPECIAL_DIALOG_NPC, SPECIAL_DIALOG_NPC_GM } = CommonConfig;

/** Guests of a special kind, by the name of their toggle. */
const SPECIAL: Readonly<Record<string, { ident: number; text: string; isGod: boolean }>> = {
  toggleSpeGeneral: { ident: SPECIAL_GENERAL, text: 'gamesimple.jg10', isGod: false },
  toggleSpeGod: { ident: SPECIAL_DIALOG_NPC, text: 'assistant.tavern.desc1', isGod: true },
  toggleActivityGod: { ident: SPECIAL_DIALOG_NPC_GM, text: 'assistant.tavern.desc2', isGod: true },
};
/** Those chosen here are listed one by one; the tavern's own settings know them only all together. */
const SPECIAL_IDS = Object.values(SPECIAL).map(({ ident }) => ident);

interface NpcToggleData {
  readonly toggle: Toggle;
  /** Id of the guest; -1 for none. */
  readonly ident: number;
}

/** Choice of the guests to talk to, shared with the tavern's own settings. */
export class AssistantSetTavernTalk extends AssistantSetBase {
  private _general = ref(Toggle, 'panel/toggle1');
  private _allGods = ref(Toggle, 'panel/toggle2');
  private _buy = ref(Toggle, 'panel/toggle3');
  private _layout = ref(Node, 'panel/layout');

  private _npcs: readonly NpcToggleData[] = [];

  override onLoad(): void {
    super.onLoad();
    const { supremacy, tavern } = Account.get().role;
    const gods = Object.values(StaticData.instance.npcDialog.getNpcInfosByType(NPC_TYPE.GOD));
    // Guests are paired by position: the toggle at index 3 is given gods[3]. Changing the order of
    // the toggles changes whom they stand for.
    this._npcs = this._layout
      .getComponentsInChildren(Toggle)
      .map((toggle, index) => this._prepare(toggle, gods[index]));
    this._general.setSilently(tavern.isGeneral);
    this._allGods.setSilently(tavern.isNpc);
    this._buy.setSilently(tavern.isAuotBuy);
    // Comes after all toggles are set. The toggles for the general and for buying are not
    // affected.
    if (!supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.TAVERN_GOD)) {
      for (const toggle of [this._allGods, ...this._npcs.map((npc) => npc.toggle)]) {
        shut(toggle);
      }
    }
  }

  private _prepare(toggle: Toggle, god?: { ident: number; name: string }): NpcToggleData {
    const { purpleGeneralStatus, tavern } = Account.get().role;
    const special = SPECIAL[toggle.node.name];
    // A special toggle takes its ident from the table, even if a god shares its position. Others
    // take the god's, and -1 remains where the gods have run out.
    const ident = special?.ident ?? god?.ident ?? -1;
    const name = special ? getText(special.text) : god?.name;
    const label = toggle.node.find('label')?.getComponent(Label);
    if (label && name) {
      label.text = name;
    }
    // While the list names no special guest, isBackNpc decides for all special toggles together.
    // An empty list with isBackNpc true checks all three; a list with only SPECIAL_GENERAL checks
    // just that one.
    const isChosenHere = SPECIAL_IDS.some((id) => tavern.autoNpcList.includes(id));
    toggle.setSilently(
      special && !isChosenHere ? tavern.isBackNpc : tavern.autoNpcList.includes(ident),
    );
    // Must follow the line that sets the toggle from the tavern, as it overrules the stored
    // choice. toggleSpeGeneral is exempt because its isGod is false.
    if (special?.isGod && purpleGeneralStatus) {
      toggle.setSilently(false);
      shut(toggle);
    }
    return { toggle, ident };
  }

  // Taps

  onAllGods({ isChecked }: Toggle): void {
    // Toggles that are not interactable keep their state.
    for (const { toggle } of this._usable) {
      toggle.setSilently(isChecked);
    }
  }

  onGod(): void {
    // The common toggle follows the single ones: unchecking one of them unchecks it, and checking
    // the last one checks it again.
    this._allGods.setSilently(this._usable.every(({ toggle }) => toggle.isChecked));
  }

  private get _usable(): NpcToggleData[] {
    return this._npcs.filter(({ toggle }) => toggle.interactable);
  }

  protected override _store(): void {
    const { tavern } = Account.get().role;
    const chosen = this._npcs.filter(({ toggle }) => toggle.isChecked).map(({ ident }) => ident);
    tavern.isGeneral = this._general.isChecked;
    tavern.isNpc = this._allGods.isChecked;
    tavern.isAuotBuy = this._buy.isChecked;
    tavern.autoNpcList = chosen;
    // Keeps the fallback in _prepare consistent: if no special guest is chosen, this is false, and
    // the special toggles come up unchecked next time.
    tavern.isBackNpc = chosen.includes(SPECIAL_GENERAL);
  }

  protected override _send(): void {
    Account.get().role.sendGameConfigData();
  }
}
