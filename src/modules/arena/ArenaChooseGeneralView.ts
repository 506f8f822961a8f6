import { Account } from '@/cache/account/Account';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { ARENA_CHOOSE_GENERAL_TYPE } from '@/core/enum/ArenaEnum';
import { instantiate, prefabRef, ref, ScrollView } from '@/engine';
import { getText } from '@/utils/getText';
import {
  ArenaGeneralItemView,
  type GeneralChoice,
  type GeneralChooser,
} from './ArenaGeneralItemView';
import { ArenaSelectedGeneralInfoView } from './ArenaSelectedGeneralInfoView';

/** Number of visible entries. */
const IN_VIEW = 20;

/**
 * Lets the player choose one of his generals: who fights his duels, who hunts. A screen makes it from its prefab at
 * the first use and keeps it; whenever it is shown again it offers whom the player has then.
 */
export class ArenaChooseGeneralView extends UIView implements GeneralChooser {
  /** Prefab of an entry. */
  _itemPrefab = prefabRef();

  private _list = ref(ScrollView, 'board/list');
  private _info = ref(ArenaSelectedGeneralInfoView, 'board/info');

  private _onConfirm: ((general: GeneralChoice) => void) | null = null;
  private _currentId = 0;
  private _type = ARENA_CHOOSE_GENERAL_TYPE.ARENA;
  private _selected: ArenaGeneralItemView | null = null;

  override init(
    onConfirm: (general: GeneralChoice) => void,
    currentId = 0,
    type = ARENA_CHOOSE_GENERAL_TYPE.ARENA,
  ): void {
    this._onConfirm = onConfirm;
    this._currentId = currentId;
    this._type = type;
    this.soon(this._fill);
  }

  override onEnable(): void {
    super.onEnable();
    this.soon(this._fill);
  }

  onGeneralChoose(entry: ArenaGeneralItemView): void {
    if (this._selected) {
      this._selected.selected = false;
    }
    entry.selected = true;
    this._selected = entry;
    this._currentId = entry.general.id;
    this._info.init(Account.get().role.general.getGeneralById(entry.general.id));
  }

  confirm(): void {
    if (this._selected) {
      this.close();
      this._onConfirm?.(this._selected.general);
    }
  }

  close(): void {
    this.node.active = false;
  }

  /** Fills the list; without an earlier choice the best general is selected. */
  private _fill(): void {
    const { content } = this._list;
    for (const entry of [...(content?.children ?? [])]) {
      entry.destroy();
    }
    this._selected = null;
    this._list.scrollToTop();
    const choices = this._choices;
    const wanted = choices.find(({ id }) => id > 0 && id === this._currentId) ?? choices[0];
    fillInTurns(this, choices, IN_VIEW, (choice) => {
      const entry = instantiate(this._itemPrefab).getComponent(ArenaGeneralItemView);
      if (entry) {
        content?.addChild(entry.node);
        entry.init(this, choice);
        if (choice === wanted) {
          this.onGeneralChoose(entry);
        }
      }
    });
  }

  /** For duels the strongest come first; only in the arena may the player send nobody. */
  private get _choices(): GeneralChoice[] {
    const { allGenerals } = Account.get().role.general;
    if (this._type === ARENA_CHOOSE_GENERAL_TYPE.HUNTING) {
      return allGenerals;
    }
    const fighters = allGenerals.sort((a, b) => b.totalAttack - a.totalAttack);
    const nobody = { id: 0, name: getText('athletics.choose.text5') };
    return this._type === ARENA_CHOOSE_GENERAL_TYPE.ARENA ? [...fighters, nobody] : fighters;
  }
}
