/*
 * Shows one chore on the board and takes the player's taps on its toggle and settings button.
 * initData binds the row and ends in showFinish, which works out the visible state from scratch
 * and may run again whenever new limits arrive. The chore's setting is not kept here: the _data
 * getter looks it up in the account by the row's ident at each use, so the row must be set first.
 */
import { Account } from '@/cache/account/Account';
import type { AssistantData } from '@/cache/assistant/AssistantData';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, Picture, ref, Toggle } from '@/engine';
import type { AssistantTypeRow } from '@/static_data/TypeSections';
import { getText } from '@/utils/getText';

/** Chores that can be done in several ways. */
const PANELS = {
  [ASSISTANT_TYPE.LEVY]: ViewModule.ASSISTANT_SET_LEVY,
  [ASSISTANT_TYPE.SPIN]: ViewModule.ASSISTANT_SET_SPIN,
  [ASSISTANT_TYPE.HUNT]: ViewModule.ASSISTANT_SET_HUNT,
  [ASSISTANT_TYPE.TOWER]: ViewModule.ASSISTANT_SET_TOWER,
  [ASSISTANT_TYPE.JAR]: ViewModule.ASSISTANT_SET_JAR,
  [ASSISTANT_TYPE.SMELTING]: ViewModule.ASSISTANT_SET_SMELT,
  [ASSISTANT_TYPE.INVEST]: ViewModule.ASSISTANT_SET_INVEST,
  [ASSISTANT_TYPE.PIRATE]: ViewModule.ASSISTANT_SET_PIRATE,
  [ASSISTANT_TYPE.TAVERN_TALK]: ViewModule.ASSISTANT_SET_TAVERN_TALK,
  [ASSISTANT_TYPE.CITY_FIGHT]: ViewModule.ASSISTANT_SET_CITY_FIGHT,
} as const;
/**
 * Besides the check at run time, this narrows the type, so that PANELS can be indexed with a plain
 * number.
 */
const hasPanel = (ident: number): ident is keyof typeof PANELS => ident in PANELS;

const { NONE, DONE, RESTING, FULL, LACKS_GOODS, LACKS_GOLD, NOTHING_TO_DO, NOT_OPEN } =
  CHORE_REFUSAL;
/**
 * Refusals for which the tally gives the reason and withholds the finish mark.
 */
const WAITING = new Set([RESTING, FULL, LACKS_GOODS, LACKS_GOLD, NOTHING_TO_DO, NOT_OPEN]);
const DONE_SOUND = '29-Choose';
/** The colours of the wood. */
const CLOSED = 0xa89c8e;
const OPEN = 0xffffff;

/** The tally of a chore: whether the assistant does it, how, and what stands in the way. */
export class AssistantItem extends UIItem {
  private _title = ref(Label, 'lbTitle');
  private _icon = ref(Picture, 'icon');
  private _toggle = ref(Toggle, 'toggle');
  private _setting = ref(Node, 'btnSetting');
  private _about = ref(Label, 'layoutItems/about');
  private _finish = ref(Node, 'nodeFinish');
  private _shine = ref(Node, 'shine');
  private _board = ref(Node, 'board');

  /** Runs when the player has changed what she is to do. */
  onOrder: () => void = () => {};
  private _row!: AssistantTypeRow;

  initData(row: AssistantTypeRow, limits: ReadonlyMap<number, 1>): void {
    this._row = row;
    this._title.text = row.name;
    this._icon.path = row.icon;
    this._toggle.setSilently(this._data?.isOpen ?? false);
    this.showFinish(limits.has(row.ident));
  }

  /** Marks what is done for today; of what has to wait the tally says why. */
  showFinish(isFinished: boolean): void {
    const { ident } = this._row;
    // The account is asked for a refusal only if the chore is in the limits; otherwise NONE leaves
    // the tally with its general description.
    const refusal = isFinished ? Account.get().role.assistant.getRefusal(ident) : NONE;
    const isOpen = refusal !== NOT_OPEN;
    const hasSetting = isOpen && hasPanel(ident);
    const isWaiting = WAITING.has(refusal);
    // The text key ends in the code itself. A finished chore refused with FULL shows the text for
    // FULL and no mark; one whose code is not in WAITING shows the text for DONE with the mark.
    const reason = isWaiting ? `hint.error${refusal}` : `hint.error${DONE}`;
    this._finish.active = isFinished && !isWaiting;
    this._about.text = getText(isFinished ? reason : `assistant.about${ident}`);
    this._toggle.node.active = isOpen;
    // Button and icon take turns. A chore that is NOT_OPEN loses both toggle and button, and shows
    // its icon on the darker board.
    this._setting.active = hasSetting;
    this._icon.node.active = !hasSetting;
    this._board.color = isOpen ? OPEN : CLOSED;
  }

  /** The chore has just been done. */
  celebrate(): void {
    pop(this._shine, DONE_SOUND);
  }

  onToggle({ isChecked }: Toggle): void {
    if (this._data) {
      // The change is written before onOrder runs, because the owner then counts the chores by
      // these same settings.
      this._data.isOpen = isChecked;
      Account.get().role.assistant.saveSettingData();
      this.onOrder();
    }
  }

  onSetting(): void {
    const { ident, name } = this._row;
    // The settings go to the panel together with the chore's name, which becomes the panel's
    // title. Without settings or a panel the tap does nothing.
    if (this._data && hasPanel(ident)) {
      UIManager.instance.open(PANELS[ident], this._data, name);
    }
  }

  private get _data(): AssistantData | undefined {
    return Account.get().role.assistant.getSettingInfoById(this._row.ident);
  }
}
