/*
 * Fills the panel on which the two sides of a raid battle face each other. The places are created
 * once on loading, and from then on events of the raid redraw them: one path reads the marked
 * object and the static tables for the enemy, the other the members for the own side. The buttons
 * for fight, inspiration and quick formation only send requests, so the picture changes when a
 * later event brings the news. What the panel remembers itself is the list of those whose
 * inspiration it has already seen.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { EventCenter } from '@/cache/EventCenter';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, Label, Node, prefabRef, RichText, ref } from '@/engine';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';
import { INSPIRED, TEAM_SIZE } from '@/rules/raid';
import { getCostInfo } from '@/static_data/costInfo';
import type { RaidObjectRow } from '@/static_data/RaidMap';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import type { FormationItem, FormationSlot } from './FormationItem';
import { addSlots, showSlots } from './formationSlots';
import { TipBubble } from './TipBubble';

const PLAIN = 0xeae9cc;
const GAIN = 0x00ff18;
const TITLE = 0xffffb0;

/** The team's generals against those of the marked object: the leader places them, and begins the attack. */
export class TeamFormation extends UIItem {
  _formationPfb = prefabRef();

  private _fight = ref(Button, 'bg/fight');
  private _inspire = ref(Button, 'bg/inspire');
  private _quickOn = ref(Node, 'bg/quick_on');
  private _formationBg = ref(Node, 'bg/formation');
  private _formation = ref(RichText, 'bg/formation/text');
  private _leftTeamName = ref(Label, 'bg/left_team_name_bg/name');
  private _rightTeamName = ref(Label, 'bg/right_team_name_bg/name');
  private _inspireTip = ref(RichText, 'bg/inspire_tips_bg/tips');
  private _leftParent = ref(Node, 'bg/left_formation_parent');
  private _rightParent = ref(Node, 'bg/right_formation_parent');
  private _enemyTipNode = ref(TipBubble, 'bg/enemy_tip/enemy_tip_bg');
  private _dropTipNode = ref(TipBubble, 'bg/drop_tip/drop_tip_bg');

  private _leftItems: FormationItem[] = [];
  private _rightItems: FormationItem[] = [];
  /**
   * Starts with those who have inspired by now, so that opening the panel does not make old
   * inspirations shine.
   */
  private _inspired = CrossBattle.instance.inspired;

  override onLoad(): void {
    super.onLoad();
    // The places have to exist before the first refresh: `showSlots` goes through the items it is
    // given, and with empty lists it would draw nobody.
    this._initUI();
    this.on(EventEnum.CROSSBATTLE_UPDATE_GENERAL, this._refreshMembers);
    this.on(EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST, this._refreshMembers);
    this.on(EventEnum.CROSSBATTLE_ON_MARK, this._refreshNpc);
    this.on(EventEnum.CROSSBATTLE_ON_BATTLE_RESULT, this._refreshAll);
    this.on(EventEnum.CROSSBATTLE_HAS_NEW_TEAM, this._refreshAll);
    this._refreshAll();
  }

  /** However the panel goes, another one can be opened from then on. */
  override onDestroy(): void {
    EventCenter.instance.emit(EventEnum.CROSSBATTLE_CLOSE_FORMATION);
  }

  _initUI(): void {
    this._inspireTip.text = [
      StringUtil.rich(getText('crossBattle.text105'), PLAIN),
      StringUtil.rich(percent(INSPIRED.self), GAIN),
      StringUtil.rich(getText('crossBattle.text106'), PLAIN),
      StringUtil.rich(percent(INSPIRED.others), GAIN),
      StringUtil.rich(getText('crossBattle.text107'), PLAIN),
    ].join('');
    this._rightItems = addSlots(this._formationPfb, this._rightParent, 'right', () => {});
    this._leftItems = addSlots(this._formationPfb, this._leftParent, 'left');
    for (const item of this._leftItems) {
      item.alwaysShowBg = true;
      item.isOwnTeam = true;
    }
  }

  private _refreshAll(): void {
    this._refreshNpc();
    this._refreshMembers();
  }

  onClose(): void {
    this.node.destroy();
  }

  // The enemy

  private get _object(): RaidObjectRow | undefined {
    // The mark counts the objects from 0. Without a team there is no object, and then the enemy
    // side stays as it is and no tip opens.
    const { team } = CrossBattle.instance;
    return team ? CrossBattle.instance.getRaidObjectByIndex(team.mark) : undefined;
  }

  _refreshNpc(): void {
    const { _object: object } = this;
    if (!object) {
      return;
    }
    this._rightTeamName.text = object.name;
    // An unknown troop counts as an empty army, so each place is still refreshed, with nobody in
    // it.
    const army = CrossBattle.instance.getRaidMap()?.Troop[object.troops]?.Army ?? [];
    const slots = army.map(({ generalId, index }) => ({ general_id: generalId, index }));
    showSlots(this._rightItems, slots);
  }

  onDropTip(): void {
    this._toggle(this._dropTipNode, ({ Reward }) => {
      const names = Reward.map(({ costType, value }) => getCostInfo(costType, value).name);
      return names.join('');
    });
  }

  onEnemyTip(): void {
    this._toggle(this._enemyTipNode, ({ Talk }) => Talk[0]?.content ?? '');
  }

  private _toggle(bubble: TipBubble, textOf: (object: RaidObjectRow) => string): void {
    const { _object: object } = this;
    if (bubble.isShowing) {
      bubble.hide();
    } else if (object) {
      // The two tips would overlap.
      this._enemyTipNode.hide();
      // Hiding also cancels the pending end of a bubble, so the one shown next gets its full time.
      this._dropTipNode.hide();
      bubble.show(textOf(object));
    }
  }

  // The team

  _refreshMembers(): void {
    const { team, members, formationID, inspired } = CrossBattle.instance;
    const isLeader = CrossBattle.instance.isTeamLeader();
    this._leftTeamName.text = team?.name ?? '';
    this._formationBg.active = formationID > 0;
    this._showFormation(formationID);
    const isSomebodyLeft = members.some(({ general }) => general.formationPos === 0);
    // Position 0 means that a general has no place yet. The button needs three things at once: no
    // formation, the leader at the screen and a general left over.
    this._quickOn.active = formationID <= 0 && isLeader && isSomebodyLeft;
    this._fight.node.active = isLeader;
    // Once all objects are beaten, the mark stays at the last one.
    const isDone = team !== null && (team.progress & (1 << team.mark)) !== 0;
    // Each object owns one bit of the progress. With mark 3 and progress 8, `8 & (1 << 3)` is 8
    // and the attack is closed; with progress 7 it is 0 and the attack stays open.
    this._fight.interactable = !isDone;
    const self = CrossBattle.instance.selfMember();
    this._inspire.interactable = !isDone && !inspired.includes(self?.index ?? -1);
    showSlots(this._leftItems, members.map(slotOf));
    this._showInspiration();
  }

  /** Shows the whole team who has inspired it. */
  private _showInspiration(): void {
    const { members, inspired } = CrossBattle.instance;
    for (const { index, general } of members) {
      const slot = this._leftItems.find((item) => item.index === general.formationPos);
      // Only names that were not in the list at the last refresh shine, not everybody at each
      // event. This needs a new array for each change: if the old one were extended in place, both
      // lists would be the same and nobody would shine. A general at position 0 finds no slot, yet
      // he counts as seen afterwards.
      if (slot && inspired.includes(index) && !this._inspired.includes(index)) {
        shine(slot.node);
      }
    }
    this._inspired = inspired;
  }

  private _showFormation(id: number): void {
    const row = StaticData.instance.types.getFormationById(id);
    // Without a row the former text stays. For ids up to 0 the caller has hidden its background
    // anyway.
    if (row) {
      const title = StringUtil.rich(getText('crossBattle.text87'), TITLE);
      this._formation.text = title + StringUtil.rich(`${row.name},${row.desc}`, GAIN);
    }
  }

  /** Every member fights with one general, and all of them stand in the formation. */
  onFight(): void {
    const { members, msg } = CrossBattle.instance;
    const fault = members.length < TEAM_SIZE ? 'crossBattle.text99' : findFault(members);
    if (fault) {
      warn(fault);
    } else {
      msg.startFightReq();
    }
  }

  onInspire(): void {
    CrossBattle.instance.msg.inspireGeneralReq();
  }

  quickOn(): void {
    CrossBattle.instance.msg.quickFormationReq();
  }
}

/**
 * The product is rounded because of binary fractions: 0.29 * 100 gives 28.999999999999996, which
 * would be printed in full.
 */
const percent = (share: number): string => `${Math.round(share * 100)}%`;

const slotOf = ({ general }: CrossBattlePlayer): FormationSlot => ({
  index: general.formationPos,
  general_id: general.generalId,
});

/** Reason why the first unprepared member stops the attack, as the key of a text. */
function findFault(members: readonly CrossBattlePlayer[]): string | undefined {
  // The check goes member by member, not fault by fault: if the first one has no place and the
  // second is offline, the leader reads about the place.
  for (const { offline, general } of members) {
    if (offline !== 0) {
      return 'crossBattle.text97';
    }
    if (general.generalId === 0) {
      return 'crossBattle.text99';
    }
    if (general.formationPos === 0) {
      return 'crossBattle.text104';
    }
  }
  return undefined;
}
