/*
 * Builds a troop with nine named places for armies and a plate with the lord's name above them.
 * The component receives the army prefab and the pictures, while the places themselves start
 * empty. FitAround sizes the plate by the name, and the icons are aligned to its edges, so they
 * move along when the name gets longer.
 */
import { Align, PageText, Sheet } from '@/engine';
import { CountryWarTroop } from '@/modules/new_world/war/CountryWarTroop';
import { INK, Plate, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { Pic } from '@/theme/Pic';
import army from './country_war_army';

const SCENE = 'ui/scenes/country_war';
/**
 * Handed over as a list, so a seal is chosen by its position. The result pictures work alike, with
 * lost at 0 and won at 1.
 */
const COUNTRIES = ['shu', 'wu', 'wei'];
/**
 * Numbers start at 1 and become part of the node names, so the formulas subtract 1 first. Place 1
 * stands at (54, 23), place 5 at (0, -8) and place 9 at (-54, -39). Three places in a row thus
 * share a rank and differ only in height.
 */
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/** Distance between ranks and between files, and height of the farthest file over the lane. */
const [RANK, FILE, RAISED] = [54, 31, 23];

/** Troop of up to nine armies, below the name of its lord. The first three stand in front. */
export default (
  <node name="country_war_troop" size={[190, 110]}>
    <CountryWarTroop
      _armyPrefab={army}
      _counctyIconAry={COUNTRIES.map((country) => `${SCENE}/seal/${country}`)}
      _resultIconAry={[`${SCENE}/lost`, `${SCENE}/won`]}
    />
    <Sheet />
    <Pic name="own" path={`${SCENE}/own`} size={[230, 136]} y={-6} z={-10} />
    {PLACES.map((place) => (
      <node
        name={`country_war_army_${place}`}
        x={RANK * (1 - Math.floor((place - 1) / 3))}
        y={RAISED - FILE * ((place - 1) % 3)}
      />
    ))}
    <node name="troop_item_node" y={64}>
      <Plate name="plate" size={[120, 35]}>
        <FitAround around="troop_name" room={58} />
        <Pic name="country_icon" path="" size={[30, 30]}>
          <Align left={8} />
        </Pic>
        <Pic name="result_icon" path="" size={[60, 60]}>
          <Align right={-50} />
        </Pic>
      </Plate>
      <Text name="country_name" active={false} />
      <node name="troop_name" x={16} color={INK.cream}>
        <PageText fontSize={24} />
      </node>
      <node name="win_num" y={29} color={0xffc94e}>
        <PageText fontSize={22} outlineWidth={5} />
      </node>
    </node>
  </node>
);
