/*
 * Sets which chapters the player can enter and which enemies he has beaten, then answers requests
 * about them. The set-up writes `counterpart_loc` and `beaten` on the player, and the other
 * campaign code reads and extends both. It therefore has to run before any feature that reads them
 * during its own set-up.
 */
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CampaignJson } from '@/static_data/CampaignJson';
import type { InstanceMapFile } from '@/static_data/InstanceMap';
import { rowsOf } from '../../tables';
import { feature } from '../feature';
import { table } from '../table';

const { ACTIVITY, SKILL_ACTIVITY } = CampaignTypeEnum;
const { campaigns, firstCampaign } = table(CampaignJson);
/** Permanent chapters; the others belong to activities. */
const lasting = campaigns.filter(({ type }) => type !== ACTIVITY && type !== SKILL_ACTIVITY);

/** Campaign chapters of the player with his beaten enemies; a veteran account has all. */
export default feature((player, { on, send }) => {
  const { beaten, info } = player;
  const reached = player.isVeteran ? lasting : [firstCampaign];
  info.counterpart_loc = reached.map(({ ident }) => ident);
  // Other accounts get no sets here; a chapter's set is then missing until the first victory adds
  // it, so readers must allow for undefined.
  for (const { ident, map } of player.isVeteran ? lasting : []) {
    const enemies: InstanceMapFile['Object'] = rowsOf(`instance/${map.file}`, 'Object');
    beaten.set(ident, new Set(Object.values(enemies).map((enemy) => enemy.ident)));
  }

  const tellChapter = (instance_id: number) => {
    const npc_id_ary = [...(beaten.get(instance_id) ?? [])];
    send(Protocol.S_2_C_INSTANCE_INFO, { instance_id, npc_id_ary });
  };
  on(Protocol.C_2_S_LOAD_INSTANCE_PASSED_NPC, ({ instance_id }) => tellChapter(instance_id));
  on(Protocol.C_2_S_ENTER_INSTANCE, ({ instance_id }) => {
    // A chapter that is not open yet gets no answer at all.
    if (info.counterpart_loc.includes(instance_id)) tellChapter(instance_id);
  });
});
