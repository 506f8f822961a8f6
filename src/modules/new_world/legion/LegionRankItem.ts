/*
 * Fills one row of the ranking with a legion's data and reports taps on it. The list calls
 * initData for a row it fills, which keeps the legion and the callback that onTap needs later.
 * Filling also emits an event with the row's rank; LegionRankView listens for it and requests the
 * next page when that rank lies near the end of a page.
 */
import { EventCenter } from '@/cache/EventCenter';
import type { LegionRankInfo } from '@/cache/new_world/LegionRankInfo';
import { nameWithServer } from '@/cache/new_world/nameWithServer';
import { countryOf } from '@/config/CountryConfig';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { Label, Picture, ref } from '@/engine';
import { inShort } from '@/utils/inShort';

const MEDALS = 3;

/** Row of a legion in the list of all. */
export class LegionRankItem extends UIItem {
  private _medal = ref(Picture, 'medal');
  private _rank = ref(Label, 'rank');
  private _flag = ref(Picture, 'flag');
  private _name = ref(Label, 'name');
  private _commander = ref(Label, 'commander');
  private _level = ref(Label, 'level');
  private _members = ref(Label, 'members');
  private _contribution = ref(Label, 'contribution');

  private _legion: LegionRankInfo | null = null;
  private _onSelect: ((legion: LegionRankInfo) => void) | null = null;

  initData(legion: LegionRankInfo, onSelect: (legion: LegionRankInfo) => void): void {
    this._legion = legion;
    this._onSelect = onSelect;
    const { rank, countryId, legionName, commanderServer, commanderName } = legion;
    // Ranks count from zero: rank 0 gets medal 1 and rank 2 gets medal 3, while rank 3 has no
    // medal and shows the number 4 instead.
    this._medal.path = rank < MEDALS ? `ui/scenes/rank/medal/${rank + 1}` : '';
    this._rank.text = rank + 1;
    this._rank.node.active = rank >= MEDALS;
    this._flag.path = `ui/scenes/marks/flag/${countryOf(countryId).name}`;
    this._name.text = legionName;
    this._commander.text = nameWithServer(commanderServer, commanderName);
    this._level.text = legion.level;
    this._members.text = `${legion.memberNum}/${legion.maxMember}`;
    this._contribution.text = inShort(legion.contribution);
    EventCenter.instance.emit(
      EventEnum.LEGION_SCROLL_ITEM_ACTIVE,
      rank,
      MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_RANK,
    );
  }

  onTap(): void {
    // A row that has not been filled yet ignores taps.
    if (this._legion) {
      this._onSelect?.(this._legion);
    }
  }
}
