import { Account } from '@/cache/account/Account';
import { CropsPositionEnum, CropsStateEnum } from '@/core/enum/CropsEnum';

/** What the player may decide about an area: a former leader keeps his post, but speaks for nobody. */
export function postOf(legionId: number): { isMember: boolean; isLeader: boolean; holds: boolean } {
  const { cropsState, cropsId, positionId } = Account.get().role.crops;
  const isMember = cropsState === CropsStateEnum.CROPS;
  return {
    isMember,
    isLeader: isMember && positionId <= CropsPositionEnum.DEPUTY_LEADER,
    holds: isMember && legionId === cropsId,
  };
}
