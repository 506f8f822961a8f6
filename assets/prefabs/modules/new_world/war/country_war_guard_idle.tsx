import { IdleArmy } from '@/modules/new_world/war/IdleArmy';

/** Defenders on the wall. */
export default <IdleArmy name="country_war_guard_idle" file="tz_def_3" scale={0.78} nameY={42} />;
