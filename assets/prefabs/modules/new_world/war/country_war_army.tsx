import { CountryWarArmy } from '@/modules/new_world/war/CountryWarArmy';
import { Ranks, soldiersOf } from '@/modules/new_world/war/Ranks';

/** Nine soldiers in three ranks. */
export default (
  <node name="country_war_army">
    <CountryWarArmy _soldiers={soldiersOf(3)} />
    <Ranks side={3} />
  </node>
);
