/*
 * Builds the siege scene in layers: land, troops, wall, standings, messages, controls and, on top,
 * the news stroke. LANES sets the number of teams and of hit points on the wall, so both follow
 * when a lane is added there. Places are given to onScreen in screen coordinates with y growing
 * downwards, which is why a hit above its lane subtracts from y. Components find their nodes by
 * names passed as strings, so a renamed node needs its string changed too. BlockInput comes first,
 * to keep touches from whatever lies behind the view without covering its own buttons.
 */
import { onScreen } from '@/core/common/onScreen';
import { ToastPlace } from '@/core/common/ToastPlace';
import { BlockInput, BRUSH_FONT, Button, Label, Sheet } from '@/engine';
import { AlongWall } from '@/modules/new_world/war/AlongWall';
import { AttackRest } from '@/modules/new_world/war/AttackRest';
import { CountryWarBattleManager } from '@/modules/new_world/war/CountryWarBattleManager';
import { CountryWarBattleTeam } from '@/modules/new_world/war/CountryWarBattleTeam';
import { CountryWarWall } from '@/modules/new_world/war/CountryWarWall';
import { NewWorldCountryWarVew } from '@/modules/new_world/war/NewWorldCountryWarVew';
import { SiegeFlags } from '@/modules/new_world/war/SiegeFlags';
import { SiegeScenery } from '@/modules/new_world/war/SiegeScenery';
import { SiegeTitle } from '@/modules/new_world/war/SiegeTitle';
import { FLAGS, LANES, NAME_BOARD } from '@/modules/new_world/war/siegePlaces';
import { WarCall } from '@/modules/new_world/war/WarCall';
import { WarNews } from '@/modules/new_world/war/WarNews';
import { Bar, BarText, INK, NewsPlace, Part, Plate, Rich, RoundButton, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import { Turning } from '@/theme/Turning';
import attacker from './war/country_war_army_idle';
import defender from './war/country_war_guard_idle';
import troop from './war/country_war_troop';

/**
 * Root folder for the pictures of this scene; the land, flags, seals, signs and strokes are all
 * looked up under it.
 */
const SCENE = 'ui/scenes/country_war';
/** Names of the countries in pictures, by country id. */
const COUNTRIES = ['qun', 'shu', 'wu', 'wei'];
/**
 * Keeps the order of COUNTRIES, so a country id is also the index of its seal: id 1 gives the seal
 * of shu.
 */
const SEALS = COUNTRIES.map((country) => `${SCENE}/seal/${country}`);
/**
 * Lanes count from 0 here and in the hit_pos_ names on the wall, so the same number means the same
 * lane in both places.
 */
const LANE_NUMBERS = LANES.map((_lane, index) => index);
/**
 * Used twice: as the names of the team nodes and as the _teams list of the battle manager.
 * Deriving both from one array keeps them matching. Lane 0 becomes team_0, and its node carries
 * index 0.
 */
const TEAMS = LANE_NUMBERS.map((lane) => `team_${lane}`);
/** Place of an arrow's hit: distance right of the wall's foot, and above the lane. */
const HIT = { right: 8, above: 62 };

/** Flags, positioned by their foot. */
const flags = (
  name: string,
  size: readonly [number, number],
  anchor: readonly [number, number],
  spots: readonly (readonly [number, number])[],
) =>
  spots.map(([x, y], index) => (
    <Pic name={`${name}_${index + 1}`} path="" size={size} anchor={anchor} {...onScreen(x, y)} />
  ));

/**
 * The flags helper numbers from 1, so its nodes are called holder_1, holder_2, attacker_1 and so
 * on, and those names are repeated in the lists for SiegeFlags. In _attackerAry the first country
 * gets no picture but keeps its slot; without it shu would move from index 1 to 0 and each id
 * would show the wrong flag. The anchors are pixels of the picture divided by its size: 14 / 60
 * and 8 / 118 put the foot of the holder's pole on the given spot.
 */
const Land = () => (
  <Pic name="bg" path={`${SCENE}/land`} size={[1600, 900]}>
    <SiegeFlags
      _holderAry={COUNTRIES.map((country) => `${SCENE}/holder/${country}`)}
      _attackerAry={COUNTRIES.map((country, number) => (number ? `${SCENE}/flag/${country}` : ''))}
      _holderFlags={['holder_1', 'holder_2']}
      _attackerFlags={['attacker_1', 'attacker_2']}
    />
    <SiegeScenery />
    {flags('holder', [60, 118], [14 / 60, 8 / 118], FLAGS.holder)}
    {flags('attacker', [80, 136], [24 / 80, 12 / 136], FLAGS.attackers)}
    <node name="board" color={INK.gold} {...onScreen(...NAME_BOARD)}>
      <Label fontFamily={BRUSH_FONT} fontSize={27} />
      <AlongWall />
    </node>
    <Pic
      name="stone"
      path={`${SCENE}/stone`}
      size={[260, 60]}
      anchor={[0.85, 0.5]}
      active={false}
    />
  </Pic>
);

/** Remaining strength of the wall, on a plate over the gate. */
const Wall = () => (
  <node name="wall">
    <CountryWarWall />
    <Plate size={[310, 40]} {...onScreen(1046, 112)}>
      <Pic path={`${SCENE}/sign/wall`} size={[34, 34]} x={-132} />
      <Part part="ui/kit/barWell" size={[246, 22]} x={20} />
    </Plate>
    <Part
      part="ui/kit/barFaces/red"
      name="hp_bg"
      size={[246, 22]}
      anchor={[0, 0.5]}
      {...onScreen(943, 112)}
    />
    <Part
      part="ui/kit/barFaces/gold"
      name="flash"
      size={[246, 22]}
      {...onScreen(1066, 112)}
      active={false}
    />
    <BarText name="hp" {...onScreen(1066, 112)} />
    {LANES.map(({ y, foot }, lane) => (
      <node name={`hit_pos_${lane}`} {...onScreen(foot + HIT.right, y - HIT.above)} />
    ))}
  </node>
);

/**
 * The attackers' plate has two seal slots and the holder's has one. Their pictures have no path
 * here and depend on _countryIconAry. The parts are siblings placed by screen coordinates, not
 * children of the plates, so moving a plate means moving its contents as well: the left plate
 * covers x 106 to 530, with seals at 130 and 164, text from 188 and the sign at 504. The start_eff
 * stroke stays hidden until the call to battle, with its number in num_txt.
 */
const Standings = () => (
  <node name="title">
    <SiegeTitle
      _countryIconAry={SEALS}
      _atkCountryIcons={['atk_country_icon_1', 'atk_country_icon_2']}
    />
    <Part part="ui/kit/titlePlaque" size={[230, 62]} {...onScreen(640, 40)} />
    <Title name="city_name_txt" size={38} width={176} {...onScreen(640, 39)} />
    <Plate size={[424, 42]} {...onScreen(318, 38)} />
    <Title text="攻" size={30} {...onScreen(504, 37)} />
    <Pic name="atk_country_icon_1" path="" size={[34, 34]} {...onScreen(130, 38)} />
    <Pic name="atk_country_icon_2" path="" size={[34, 34]} {...onScreen(164, 38)} />
    <Rich name="atk_txt" size={20} align="left" {...onScreen(188, 38)} />
    <Plate size={[184, 42]} {...onScreen(842, 38)} />
    <Title text="守" size={30} {...onScreen(776, 37)} />
    <Pic name="def_country_icon" path="" size={[34, 34]} {...onScreen(814, 38)} />
    <Text name="def_txt" size={21} color={INK.gold} align="left" {...onScreen(838, 38)} />
    <Pic
      name="start_eff"
      path={`${SCENE}/stroke`}
      size={[760, 190]}
      {...onScreen(640, 372)}
      active={false}
    >
      <WarCall />
      <Title text="开战" size={92} x={-70} y={2} />
      <Title name="num_txt" size={132} x={130} y={4} />
    </Pic>
  </node>
);

/**
 * The auto_mask has the same centre as fight_btn and the size of its full circle, 2 * 58 = 116. It
 * has to come after that button: while active it lies on top and takes the tap, so onAutoMask runs
 * instead of onFight. Its pressScale of 1 keeps it from shrinking under the finger. The dark cover
 * in rest is 104 wide, which leaves a rim of 6 around it, and shows the seconds. The tick on
 * on_off_btn starts hidden.
 */
const Controls = () => (
  <node name="fight_func">
    <node name="fight_info" {...onScreen(880, 672)}>
      <Plate size={[310, 40]} />
      <Pic path={`${SCENE}/sign/life`} size={[32, 32]} x={-130} />
      <Bar name="bar" colour="green" width={240} height={22} x={20} />
      <BarText name="label" x={20} />
    </node>
    <RoundButton
      name="fight_btn"
      radius={58}
      icon="征战"
      caption="攻打"
      click="onFight"
      {...onScreen(1206, 646)}
    >
      <node name="rest">
        <AttackRest />
        <Part part="ui/kit/rounds/dark" name="cover" size={[104, 104]} active={false}>
          <Title name="seconds" size={52} y={12} />
        </Part>
      </node>
    </RoundButton>
    <node name="auto_mask" size={[116, 116]} {...onScreen(1206, 646)} active={false}>
      <Pic path="ui/scenes/won/ring" size={[170, 170]}>
        <Turning />
      </Pic>
      <Button click="onAutoMask" pressScale={1} />
    </node>
    <RoundButton
      name="on_off_btn"
      colour="green"
      icon="swords"
      caption="自动"
      click="onSwitch"
      {...onScreen(1096, 656)}
    >
      <Part part="ui/kit/tick" name="tick" x={20} y={20} active={false} />
    </RoundButton>
  </node>
);

/** Siege of a city: five lanes lead to its wall. */
export default (
  <node name="new_world_country_war_view" size="full">
    <NewWorldCountryWarVew _switchIconAry={['ui/kit/rounds/red', 'ui/kit/rounds/green']} />
    <BlockInput />
    <Land />
    <node name="battle_group_ui">
      <Sheet />
      <CountryWarBattleManager
        _teams={TEAMS}
        _attackerPrefab={attacker}
        _defenderPrefab={defender}
      />
      <node name="idle">
        <Sheet />
      </node>
      {TEAMS.map((name, index) => (
        <node name={name}>
          <CountryWarBattleTeam _troopPrefab={troop} index={index} />
        </node>
      ))}
    </node>
    <Wall />
    <node name="add_def" {...onScreen(1160, 148)} active={false}>
      <Text name="value_label" size={26} color={INK.gain} outline={5} />
    </node>
    <Standings />
    {/* Place for messages, in the sky above the first lane. */}
    <node name="news_place" size={[500, 34]} {...onScreen(600, 84)}>
      <NewsPlace />
    </node>
    <node name="toast_place" {...onScreen(640, 132)}>
      <ToastPlace />
    </node>
    <RoundButton
      name="fight_history_btn"
      colour="bronze"
      icon="战报"
      caption="战报"
      click="onHistory"
      {...onScreen(48, 656)}
    />
    <RoundButton
      name="retreat_btn"
      colour="blue"
      icon="flag"
      caption="撤退"
      click="onRetreat"
      {...onScreen(134, 656)}
    />
    <Controls />
    <RoundButton
      name="leave_btn"
      radius={27}
      icon="exit"
      caption="离开"
      click="disposeSelf"
      {...onScreen(1240, 40)}
    />
    <Pic name="news" path={`${SCENE}/stroke`} size={[860, 210]} active={false}>
      <WarNews />
      <Title name="title" size={92} y={22} />
      <Text name="line" size={24} width={620} shrink outline={4} y={-52} />
    </Pic>
  </node>
);
