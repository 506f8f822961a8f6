import { Account } from '@/cache/account/Account';
import { CropsPositionEnum, CropsStateEnum } from '@/core/enum/CropsEnum';

/** Rights of the player in an area; a former leader keeps his post, but has no followers. */
export function postOf(legionId: number): { isMember: boolean; isLeader: boolean; holds: boolean } {
  const { cropsState, cropsId, positionId } = Account.get().role.crops;
  const isMember = cropsState === CropsStateEnum.CROPS;
  return {
    isMember,
    isLeader: isMember && positionId <= CropsPositionEnum.DEPUTY_LEADER,
    holds: isMember && legionId === cropsId,
  };
}
