/*
 * Fight screen of the tower: stairs with the hero, mists and weather in front, a report list,
 * stars and values for attack and defence, two ways to inspire with their prices, and a pass panel
 * that starts inactive. The guard, boss and report prefabs are handed to the components that take
 * them, and TowerAir gets its nodes as paths. Pieces of the fixed interface are placed by
 * onScreen, while the stairs and the hero live in fight_box.
 */
import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput, Layout } from '@/engine';
import { Standing } from '@/modules/arena/Standing';
import { RewardCell } from '@/modules/tower/RewardCell';
import { TowerAir } from '@/modules/tower/TowerAir';
import { TowerFightView } from '@/modules/tower/TowerFightView';
import { TowerHero } from '@/modules/tower/TowerHero';
import { TowerPassPanel } from '@/modules/tower/TowerPassPanel';
import { TowerReportList } from '@/modules/tower/TowerReportList';
import { Weather } from '@/modules/tower/Weather';
import {
  CheckBox,
  CloseButton,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Part,
  RoundButton,
  Stars,
  Text,
  Title,
  Tooltip,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import guard from './tower_guard';
import boss from './tower_guard_boss';
import report from './tower_report_item';

/**
 * Screen x, y and scale of each mist. At 420 wide, the scales make them 840, 1092 and 1008, so
 * they span -220 to 620, 274 to 1366 and 676 to 1684. They overlap and leave no gap across 1280.
 */
const MISTS = [
  [200, 735, 2],
  [820, 716, 2.6],
  [1180, 720, 2.4],
] as const;

/**
 * Takes the place props as well, so that a call can spread onScreen into it.
 */
interface PriceProps extends Place {
  /** Currency; the node of the number has this name with "_price". */
  name: string;
  /** The number of the goods. */
  icon: number;
}

/**
 * Icon and number of a price. The name is used twice: "merit" gives the outer node its name and
 * the number the name merit_price. All remaining props go to the outer node, so both parts move
 * together.
 */
const Price = ({ name, icon, ...place }: PriceProps) => (
  <node name={name} {...place}>
    <Pic path={`images/common/icon/res_${icon}`} size={[26, 26]} x={-22} />
    <Value name={`${name}_price`} align="left" x={-6} />
  </node>
);

/**
 * The fight node is moved by half of 1280 by 720 to the lower left corner of its box, so positions
 * inside it count from that corner. TowerAir relies on the names fight_box/stairs, air/mists and
 * air/weather; rename them together. Both praise buttons use _btnInspire and differ in the part
 * after the colon, 0 or 1. The report list is anchored at its top edge and so fills downwards. The
 * pass panel comes after the inspire controls and is drawn over what lies beneath it.
 */
export default (
  <node name="tower_fight_view" size="full">
    <TowerFightView _guard={guard} _boss={boss} />
    <TowerAir building="fight_box/stairs" mists="air/mists" weather="air/weather" />
    <BlockInput />
    <Pic name="bg" path="" size={[1600, 900]} />
    <node name="fight_box" size={[1280, 720]}>
      <Align left={0} />
      <Pic name="stairs" path="ui/scenes/tower/stairs" size={[1600, 900]} />
      <node name="fight" x={-640} y={-360}>
        <node name="hero">
          <TowerHero />
          <Standing name="figure" scale={0.33} />
        </node>
        <Text name="next_name" size={22} color={INK.gold} outline={4} />
      </node>
    </node>
    <node name="air">
      <node name="mists">
        {MISTS.map(([x, y, scale]) => (
          <Pic path="ui/scenes/tower/mist" size={[420, 120]} scale={scale} {...onScreen(x, y)} />
        ))}
      </node>
      <node name="weather">
        <Weather />
      </node>
    </node>

    <Part part="ui/kit/titlePlaque" size={[230, 58]} {...onScreen(640, 44)} />
    <Title name="floor_num" size={36} {...onScreen(640, 43)} />
    <RoundButton name="btn_tips" radius={24} icon="help" {...onScreen(792, 44)} />
    <CloseButton name="btn_exit" click="_closeMySelf" {...onScreen(1246, 34)}>
      <Align right={12} />
    </CloseButton>

    <Part part="ui/kit/panelPlain" name="report_bg" size={[330, 262]} {...onScreen(181, 147)}>
      <Heading text="#tower.reports#" width={300} y={100} />
      <node name="report_list" size={[304, 196]} anchor={[0.5, 1]} y={80}>
        <TowerReportList _reportItem={report} />
        <Layout type="vertical" />
      </node>
    </Part>

    <Part part="ui/kit/panelPlain" name="inspire" size={[446, 142]} {...onScreen(1042, 634)} />
    <Text text="#tower.attack#" color={INK.sand} {...onScreen(862, 600)} />
    <Stars name="attack_stars" value={0} size={21} {...onScreen(944, 600)} />
    <Value name="attack_value" text="0" {...onScreen(1014, 600)} />
    <Text text="#tower.defence#" color={INK.sand} {...onScreen(1070, 600)} />
    <Stars name="defense_stars" value={0} size={21} {...onScreen(1152, 600)} />
    <Value name="defense_value" text="0" {...onScreen(1222, 600)} />
    <GreenButton
      small
      name="normal_praise"
      text="#tower.praise#"
      click="_btnInspire:0"
      {...onScreen(894, 642)}
    />
    <Price name="merit" icon={3} {...onScreen(894, 682)} />
    <GoldButton
      small
      name="gold_praise"
      text="#tower.praise.gold#"
      click="_btnInspire:1"
      {...onScreen(1026, 642)}
    />
    <Price name="gold" icon={2} {...onScreen(1026, 682)} />
    <CheckBox name="auto_fight" text="#tower.auto#" check="_onAutoFight" {...onScreen(1126, 656)} />

    <Part part="ui/kit/panel" name="pass" size={[560, 300]} active={false} y={10}>
      <TowerPassPanel />
      <Title name="title" size={54} y={98} />
      <node name="rewards" size={[0, 44]} y={32}>
        <Layout type="horizontal" fits spacing={18} />
      </node>
      <RewardCell />
      <Text name="words" size={22} color={INK.heading} y={-24} />
      <GreenButton
        name="btn_leave"
        text="#tower.leave#"
        size={[190, 64]}
        click="_onSure"
        x={-112}
        y={-92}
      />
      <GoldButton
        name="btn_next"
        text="#tower.go.on#"
        size={[190, 64]}
        click="_goOn"
        x={112}
        y={-92}
      />
    </Part>
    <Tooltip name="tooltip_bg" size={[430, 160]} active={false} {...onScreen(792, 160)}>
      <Text text="#tower.help#" size={20} align="left" lineHeight={30} width={410} x={-200} />
    </Tooltip>
  </node>
);
