/*
 * Holds the state of the patrol and the list of walkers in the main city, and supplies the routes
 * they take. Server messages drive everything: handlers store the counts or change the list, and
 * most tell the views through events. The list may be missing until a message brings walkers, so
 * the handlers that use it cope with null.
 */
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import type { Point } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { PatrolNpcInfo } from '@/network/protocol/ProtocolPatrol';
import { NoticeUtil } from '@/utils/NoticeUtil';

/** The ways of the walkers over the map of the main city, from corner to corner: x and y by turns. */
const PATHS: readonly (readonly number[])[] = [
  [-781, -160, -592, -148],
  [406, 250, 138, 25, 125, -22, 90, -58, 31, -76, -49, -60],
  [278, 293, 207, 327],
  [587, 188, 501, 220, 421, 125, 360, 152],
  [
    -140, -346, 20, -502, 333, -618, 735, -550, 681, -236, 587, -124, 624, -70, 607, -38, 778, 62,
    555, 168,
  ],
  [-442, -324, -2, -553, 103, -485],
  [-878, -33, -616, -184],
  [-192, -405, 165, -568],
  [229, 218, 145, 151],
  [-158, 359, -70, 359],
  [-201, -390, -38, -389],
  [-200, -122, -6, -241],
  [-58, -73, -93, -104],
];

/** The patrol, and those who walk through the main city with a question. */
export class Patrol extends Model {
  /** The punishment that the player has chosen, 0 to 2. */
  chooseIndex = 1;
  /** The walkers; none before the server has named one. */
  npcInfos: PatrolNpcInfo[] | null = null;

  /** Punishments of today. */
  atkCount = 0;

  constructor() {
    super('Patrol');
    this.hear(Protocol.S_2_C_PATROL_INFO, this.patrolInfoAck);
    this.hear(Protocol.S_2_C_PATROL_ACK, this._onPunished);
    this.hear(Protocol.S_2_C_PATROL_REWARD, this.onReward);
    this.hear(Protocol.S_2_C_PATROL_NPC_INFO, this.onNpcInfos);
    this.hear(Protocol.S_2_C_PATROL_NPC_ADD, this.onNpcAdd);
    this.hear(Protocol.S_2_C_PATROL_NPC_CHOOSE, this.onChoose);
  }

  /**
   * Turns the flat row into points: even places are x, and corner n has its y at 2n + 1. Route 0
   * gives (-781, -160) and (-592, -148). Ids outside 0 to 12 give undefined. The points are new on
   * each call, so callers may change them without touching the table.
   */
  getPath(id: number): Point[] | undefined {
    const path = PATHS[id];
    return path
      ?.filter((_value, index) => index % 2 === 0)
      .map((x, corner) => ({ x, y: path[corner * 2 + 1] }));
  }

  patrolInfoAck({ atkCount }: Answers['S_2_C_PATROL_INFO']): void {
    this.atkCount = atkCount;
    EventCenter.instance.emit(EventEnum.FIND_UI_UPDATE);
  }

  private _onPunished({ atkCount, index }: Answers['S_2_C_PATROL_ACK']): void {
    this.chooseIndex = index;
    // The server sends the total, so it replaces the count instead of being added to it.
    this.atkCount = atkCount;
    EventCenter.instance.emit(EventEnum.FIND_UI_UPDATE);
  }

  onReward({ rewards }: Answers['S_2_C_PATROL_REWARD']): void {
    for (const { costType, value } of rewards) {
      NoticeUtil.showReward(costType, value, 0, true);
    }
  }

  onNpcInfos({ npcInfos }: Answers['S_2_C_PATROL_NPC_INFO']): void {
    // Replaces the whole list without an event. The message's own array is kept, and later
    // additions and removals change it in place.
    this.npcInfos = npcInfos;
  }

  onNpcAdd({ npcInfo }: Answers['S_2_C_PATROL_NPC_ADD']): void {
    // A single walker can be announced before any list has come.
    this.npcInfos ??= [];
    this.npcInfos.push(npcInfo);
    EventCenter.instance.emit(EventEnum.ON_PATROL_NPC_ADD, npcInfo);
  }

  onChoose(answer: Answers['S_2_C_PATROL_NPC_CHOOSE']): void {
    const walkers = this.npcInfos ?? [];
    const index = walkers.findIndex(({ ident }) => ident === answer.npcId);
    // An unknown id is ignored without an event.
    if (index >= 0) {
      // Sent before the removal, so a listener called at once still finds the walker in
      // `npcInfos`. Such a listener must not change the list itself, because `index` was worked
      // out beforehand and `splice` would then take out another walker.
      EventCenter.instance.emit(EventEnum.ON_PATROL_NPC_REMOVE, answer);
      walkers.splice(index, 1);
    }
  }
}
