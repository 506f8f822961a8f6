import { Competition } from '@/cache/competition/Competition';
import { PeerList } from '@/cache/connection/PeerList';
import { VexaPath } from '@/config/VexaPath';
import { CompetitionStatus } from '@/core/enum/CompetitionEnum';
import { Label, type Node, Picture } from '@/engine';
import type { SimplePlayerData } from '@/network/protocol/ProtocolCompetition';
import type { KitPath } from '@/theme/kit';
import { getText } from '@/utils/getText';
import { BracketFight } from './BracketFight';
import { BracketSeat, lightWay } from './BracketSeat';

const FINAL_PICTURE = `${VexaPath.IMAGES_UI}Competition/a1072_1`;
const ROOT = 1;

const playerAt = (pos: number): SimplePlayerData | null =>
  Competition.instance.getPlayerInTree(pos)?.data ?? null;

export const isOwn = (player: SimplePlayerData | null): boolean =>
  player !== null && Competition.instance.isSelf(player.accid, player.serverID);

/** Whether he has lost already. */
export const isOut = (player: SimplePlayerData | null): boolean =>
  player !== null && player.round > Math.max(0, Competition.instance.status - 1);

/** Players of two servers may have the same name. */
export const nameWithServer = (serverId: string, name: string): string =>
  `[${PeerList.get().nameOf(serverId)}]${name}`;

/** Draws the places of the bracket. */
export class CompetitionUtil {
  /** The keys of the stages' names, by their numbers. */
  static roundNames(): ReadonlyMap<number, string> {
    const { Final, First } = CompetitionStatus;
    const stages = Array.from({ length: First }, (_, index) => Final + index);
    return new Map(stages.map((stage) => [stage, `dialog.competition.text${27 - stage}`]));
  }

  static refreshPlayer(node: Node, pos: number, normal: KitPath, self: KitPath): void {
    const player = playerAt(pos);
    const isSelf = isOwn(player);
    const seat = node.getComponent(BracketSeat);
    seat?.show(player, isSelf ? self : normal, isSelf, isOut(player));
    drawWay(node, pos, player);
  }

  static refreshFightBtn(node: Node, pos: number, normal: KitPath, cheer: KitPath): void {
    const winner = playerAt(pos);
    const isCheered = isOpenForCheering(pos);
    const fight = node.getComponent(BracketFight);
    fight?.show(winner, isOut(winner), isCheered ? cheer : normal, isCheered);
    drawWay(node, pos, winner);
  }

  /** The place of the last fight: it glows as soon as one of the two is known, and in the end names the winner. */
  static refreshCenter(button: Node, pos: number): void {
    const label = button.getComponentInChildren(Label);
    if (label) {
      label.text = playerAt(pos)?.name ?? getText('competition.final');
    }
    const picture = button.getComponent(Picture);
    if (picture && pos === ROOT) {
      const isNear = [2 * pos, 2 * pos + 1].some(playerAt);
      picture.path = isNear ? FINAL_PICTURE : 'ui/scenes/competition/final';
    }
  }
}

/** Whether a pair can still be cheered for. Of two who are still in, the one who has come less far tells it. */
function isOpenForCheering(pos: number): boolean {
  const [left, right] = [playerAt(2 * pos), playerAt(2 * pos + 1)];
  return left !== null && right !== null && (left.round > right.round ? left : right).cheerNum >= 0;
}

/** The way up from a place is lit once its player has won the fight above. */
function drawWay(node: Node, pos: number, player: SimplePlayerData | null): void {
  const way = node.find('line');
  if (way) {
    lightWay(way, player !== null && playerAt(pos >> 1) === player, isOwn(player));
  }
}
