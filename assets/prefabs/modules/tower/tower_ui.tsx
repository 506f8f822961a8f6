/*
 * Lays out the main page of the tower: the pagoda with mist and weather, the storey plates, the
 * guardian, the formation map, the ranking and the buttons along the bottom. TowerBoxView on the
 * root receives the ranking row and the strategy panel as prefabs, while the air, the weather and
 * the guardian carry scripts of their own on their nodes. Scenery comes first among the siblings,
 * so that plates, panels and buttons lie in front of it. Buttons reach their handlers through
 * strings such as _enterTower.
 */
import { ItemCell } from '@/core/common/ItemCell';
import { BELOW, onPage } from '@/core/common/onPage';
import { Layout } from '@/engine';
import { Standing } from '@/modules/arena/Standing';
import { Speech } from '@/modules/levy/Speech';
import { RewardCell, RewardList } from '@/modules/tower/RewardCell';
import { TowerAir } from '@/modules/tower/TowerAir';
import { TowerBoxView } from '@/modules/tower/TowerBoxView';
import { TowerGuardian } from '@/modules/tower/TowerGuardian';
import { Weather } from '@/modules/tower/Weather';
import {
  GreenButton,
  Heading,
  INK,
  ItemFrame,
  LowerEdge,
  ON_PAPER,
  Part,
  Plate,
  Pulse,
  RoundButton,
  Seal,
  Text,
  Title,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import rank from './tower_rank_item';
import strategy from './tower_strategy_ui';

/** Plates of the storeys, by their distance from the present one and their height. */
const STOREYS = [
  [2, 210],
  [1, 324],
  [-1, 549],
] as const;
/**
 * Each entry is x, y and scale, with x and y measured from the top left corner of a page of 1280
 * by 720. The markup turns them into offsets from the centre with y pointing up: 330, 640 becomes
 * 330 - 640 = -310 and 360 - 640 = -280. A scale of 2.3 stretches the 420 by 120 picture to 966 by
 * 276.
 */
const MISTS = [
  [330, 640, 2.3],
  [700, 690, 2.6],
  [1060, 680, 2.2],
  [90, 690, 1.8],
  [486, 76, 1.7],
] as const;
/**
 * Height on the page shared by the two reward rows, prview_reward and reward_box, which keeps them
 * on one line.
 */
const FOOT = 688;

/**
 * Plates are named by their distance, so the nodes are called 2, 1 and -1. A negative distance
 * gets the wider plate of 124, with the label moved 14 to the left to make room for the seal. The
 * map preview grows from its lower left corner: 150 * 1.36 = 204, so from x -102 it reaches 102
 * and is centred; a change of scale needs a new x and y. The ranking holds ten rows, as 10 * 39 +
 * 9 * 1 = 399 fits into 410. The guardian starts inactive.
 */
export default (
  <node name="tower_ui" size={[1224, 568]}>
    <TowerBoxView _rankItem={rank} _strategyPanel={strategy} />
    <Pic name="main_bg" path="" size={[1600, 900]} y={BELOW} />
    <node name="air" y={BELOW}>
      <TowerAir />
      <Pic name="building" path="ui/scenes/tower/pagoda" size={[1600, 900]} />
      <Pic path="ui/scenes/smithy/glow" size={[430, 430]} x={-154} y={-16} opacity={150}>
        <Pulse />
      </Pic>
      <node name="mists">
        {MISTS.map(([x, y, scale]) => (
          <Pic
            path="ui/scenes/tower/mist"
            size={[420, 120]}
            scale={scale}
            x={x - 640}
            y={360 - y}
          />
        ))}
      </node>
      <node name="weather">
        <Weather />
      </node>
    </node>

    <node name="plates">
      {STOREYS.map(([above, y]) => (
        <Plate name={`${above}`} size={[above < 0 ? 124 : 92, 32]} {...onPage(486, y)}>
          <Text
            name="label"
            size={19}
            color={above < 0 ? INK.cream : INK.sand}
            x={above < 0 ? -14 : 0}
          />
          {above < 0 && <Seal text="破" x={40} />}
        </Plate>
      ))}
    </node>

    <node name="guardian" active={false} {...onPage(726, 516)}>
      <TowerGuardian />
      <Pic path="ui/scenes/arena/ring" size={[300, 95]} y={8} />
      <Standing name="figure" scale={0.76}>
        <Wave of="scaleY" />
      </Standing>
      <node name="plate" x={178} y={270}>
        <Title name="name" size={44} />
      </node>
      <ItemFrame name="treasure" size={58} x={196} y={148}>
        <ItemCell />
      </ItemFrame>
      <node name="speech" anchor={[0.5, 0]} x={-180} y={340}>
        <Speech />
        <Part part="ui/kit/speechBubble" size="full" />
        <Text name="label" {...ON_PAPER} lineHeight={26} />
      </node>
    </node>
    <Part part="ui/kit/titlePlaque" size={[214, 52]} {...onPage(734, 556)} />
    <Title name="lb_floor" size={36} {...onPage(734, 555)} />

    <Part part="ui/kit/panelPlain" name="map" size={[236, 292]} {...onPage(130, 274)}>
      <Text text="#tower.formation#" size={20} color={INK.heading} y={116} />
      <Pic
        name="map_preview"
        path=""
        size={[150, 150]}
        anchor={[0, 0]}
        scale={1.36}
        x={-102}
        y={-104}
      />
      <Title name="title" size={26} y={-112} />
    </Part>

    <Part part="ui/kit/panelPlain" name="right_bg" size={[272, 556]} {...onPage(1134, 354)}>
      <Heading text="#tower.ranking#" width={244} y={240} />
      <node name="rank_list" size={[244, 410]} anchor={[0.5, 1]} y={222}>
        <Layout type="vertical" spacing={1} />
      </node>
      <GreenButton
        small
        name="btn_strategy"
        text="#lk.gl#"
        size={[150, 46]}
        y={-236}
        click="_openStrategy"
      />
    </Part>

    <LowerEdge y={-240} radius={72} />
    <Title name="story" size={24} {...onPage(942, 252)} />
    <RoundButton
      colour="bronze"
      name="btn_reward_box"
      icon="宝箱"
      caption="#tower.rewards#"
      click="_passTowerReward"
      {...onPage(510, 662)}
    />
    <RoundButton
      name="enter_tower"
      radius={58}
      icon="征战"
      caption="#tower.climb#"
      click="_enterTower"
      {...onPage(640, 650)}
    />
    <RoundButton
      colour="green"
      name="refresh_tower"
      icon="skip"
      caption="#tower.rush#"
      click="_refreshTower"
      {...onPage(770, 662)}
    >
      <Part part="ui/kit/goldTag" name="free" size={[72, 26]} y={36}>
        <Text text="#tower.free.once#" size={17} color={0x5a2d10} />
      </Part>
    </RoundButton>
    <node name="prview_reward" {...onPage(24, FOOT)}>
      <Text name="lb_title" color={INK.heading} align="left" />
      <RewardList x={124} />
      <RewardCell name="preview_item" />
    </node>
    <node name="reward_box" {...onPage(838, FOOT)}>
      <Text text="#tower.total.below#" color={INK.heading} align="left" />
      <RewardList x={84} />
    </node>
  </node>
);
