/*
 * Turns lands and their events into the records that the client receives. The functions only read
 * what they are given, so they can be called again whenever a page is resent.
 */
import type { Draft } from '@/network/protocol/ProtocolBase';
import type {
  NationalWarOccupyResInfo,
  NationalWarResOccupyInfo,
} from '@/network/protocol/ProtocolNewWorld';
import { portraitOf } from '../homes';
import type { Land } from './Land';
import type { LandEvent } from './Lands';
import { clockOf, slowClockOf } from './news';

// Message records of the lands.

const endOfWork = ({ owner, end }: Land): number => (owner ? slowClockOf(end) : 0);

/**
 * A free land is sent with empty names and an end of 0. Protection and work are converted by
 * different clocks, which must not be exchanged.
 */
export const stateOf = (land: Land): Draft<NationalWarResOccupyInfo> => ({
  name: land.owner?.name ?? '',
  server_name: land.owner?.server.name ?? '',
  country_id: land.country,
  ident: land.row.ident,
  protect_time: clockOf(land.protectedUntil),
  occupier_num: land.workers.length,
  end_time: endOfWork(land),
});

/**
 * Places count from 1, so the first worker gets 1, which leaves 0 to mean no place.
 */
export const ownersOf = (land: Land) => ({
  index: land.page,
  ident: land.row.ident,
  end_time: endOfWork(land),
  plunder_res_num: land.plundered,
  country_id: land.country,
  occupier_ary: land.workers.map(({ name, server, level, player }, place) => ({
    name,
    server_name: server.name,
    level,
    ...portraitOf(player),
    res_pos: place + 1,
  })),
});

/**
 * The other lord may be missing and is then sent as empty texts and zeros; the master must exist.
 */
export const eventOf = ({
  kind,
  land,
  master,
  other,
  silver,
  food,
  gold,
  reportId,
}: LandEvent): Draft<NationalWarOccupyResInfo> => ({
  master_name: master.name,
  master_server_name: master.server.name,
  master_server_id: master.server.id,
  master_id: master.id,
  master_country_id: master.country,
  player_name: other?.name ?? '',
  player_server_name: other?.server.name ?? '',
  player_server_id: other?.server.id ?? '',
  player_id: other?.id ?? 0,
  player_country_id: other?.country ?? 0,
  index: land.page,
  ident: land.row.ident,
  food,
  money: silver,
  golden: gold,
  status: kind,
  report_id: reportId,
});
