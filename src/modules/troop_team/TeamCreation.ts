/*
 * Collects the conditions for a new team and asks the server to create it. TroopTeamView calls
 * init with the enemy and sets data whenever its server data changes. A tap on the button checks
 * fights, military orders and country, and only then sends the enemy's ids together with the
 * chosen limits. Two flags on the shared troopTeam tell the other panels meanwhile that the player
 * is founding a team.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { TroopTeamLimitEnum } from '@/core/enum/TroopTeamEnum';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { EditBox, ref } from '@/engine';
import { ATTACK_SOUND, type Foe } from '@/modules/campaign/prefight/fightRequests';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { TroopTeamItem } from './TroopTeamItem';

const { NONE, COUNTRY, CROPS } = TroopTeamLimitEnum;

/** Founds a team of the player's own, and says whom it takes. */
export class TeamCreation extends UIItem {
  /** Server data of the enemy; null before it arrives. */
  data: Answers['S_2_C_INSTANCE_NPCINFO'] | null = null;

  private _teamLimit = ref(TroopTeamItem, 'team_limit');
  private _serverLimit = ref(TroopTeamItem, 'server_limit');
  private _levelEditBox = ref(EditBox, 'level_edit_box');

  private _foe!: Foe;
  private _npcInfo!: MapObjectRow;
  private _level = 1;

  override init(foe: Foe, npc: MapObjectRow): void {
    this._foe = foe;
    this._npcInfo = npc;
    // The enemy's team type is the lower bound of the choice: rows with a smaller ident are left
    // out. Without a Legion entry the bound is NONE.
    const teamType = npc.Legion?.[0]?.teamType ?? NONE;
    // The corps is not offered as a condition; the first row accepts everybody.
    const rows = Object.values(StaticData.instance.types.getTypesByKey(TypeXmlEnum.TEAM))
      .filter(({ ident }) => ident >= teamType && ident !== CROPS)
      .sort((one, other) => Number(other.ident === NONE) - Number(one.ident === NONE));
    // Keys and texts belong together by index, so both must come from the same sorted rows.
    this._teamLimit.setData(
      rows.map(({ ident }) => ident),
      rows.map(({ name }) => name),
    );
    this._serverLimit.setData([0, 1], [getText('dialog.af.text6'), getText('dialog.af.text5')]);
    this._levelEditBox.text = this._level;
  }

  /** Limits the required level to the player's own. */
  _onLevelChanged(): void {
    const { level } = Account.get().role;
    // Text that does not begin with a number counts as 0. For a player of level 30, typing 45
    // gives 30 and corrects the box, while 12 stays as typed.
    const typed = Number.parseInt(this._levelEditBox.text, 10) || 0;
    this._level = Math.min(typed, level);
    if (typed >= level) {
      this._levelEditBox.text = level;
    }
  }

  _onCreate(): void {
    const { campaign, militaryOrder, countryId } = Account.get().role;
    const isPassed = campaign.isNpcPass(this._foe.npc_id);
    const limit = this._teamLimit.getCurKey();
    // Concerns only an enemy who is already beaten and has a limit. While data is null, counts is
    // undefined and this check does not hold the player back.
    if (isPassed && this.data?.counts === 0 && this._npcInfo.qtyLimit) {
      warn('resource.occupyNoTimes');
    } else if (isPassed && militaryOrder < 1) {
      warn('tower.enter.notice2');
    } else if (limit === COUNTRY && !countryId) {
      inform('milleniumprison.countrylimit');
    } else {
      this._create(limit);
    }
  }

  private _create(limit: number): void {
    void AudioMgr.instance.playSfx(ATTACK_SOUND);
    const { troopTeam } = Account.get().role;
    // Set before the request, because the answer makes TroopTeamView draw the team panel, which
    // chooses its buttons by this flag.
    troopTeam.isCreateTeam = true;
    // Lets TroopTeamView send a leave request if it closes before the answer has come.
    troopTeam.isEntering = true;
    const wish = {
      ...this._foe,
      limit,
      level_limit: this._level,
      server_limit: this._serverLimit.getCurKey(),
    };
    const answers = [
      Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO,
      Protocol.S_2_C_BATTLE_FAILED,
    ] as const;
    ask(Protocol.C_2_S_MUTI_NPC_BATTLE_CREATE, wish, answers);
  }
}
