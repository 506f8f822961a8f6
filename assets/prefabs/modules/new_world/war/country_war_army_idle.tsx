import { IdleArmy } from '@/modules/new_world/war/IdleArmy';

/** Attackers who wait beside the lanes. */
export default (
  <IdleArmy name="country_war_army_idle" file="tz_atk_1" flips scale={0.88} nameY={-36} />
);
