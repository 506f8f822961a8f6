import { onPage } from '@/core/common/onPage';
import { Layout } from '@/engine';
import { Seat } from '@/modules/underlings/Seat';
import { UnderlingsView } from '@/modules/underlings/UnderlingsView';
import { Bar, BarText, GoldButton, Note, Panel, Text, TitlePlaque, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './follower_item';

/** Facts about the liege: node, name and position of each row. */
const FACTS = [
  ['item_info', 869, 72, 546],
  ['item_info1', 870, 334, 546],
  ['item_info3', 872, 72, 582],
  ['item_info4', 873, 334, 582],
] as const;

/** The lord's duties, which bring something to those who follow him. */
const COUNTERS = [
  { bg: 'bg', label: 'military', caption: 'underlings.orders', x: 72 },
  { bg: 'bg1', label: 'active', caption: 'underlings.vitality', x: 344 },
] as const;

/** The hall of the lord whom the player follows, and the seats of those who follow him. */
export default (
  <node name="underlings_ui" size={[1224, 568]}>
    <UnderlingsView _itemPrefab={item} />
    <Pic path="ui/scenes/underlings/hall" size={[1600, 900]} {...onPage(640, 360)} />
    <node name="left_bg">
      <Seat name="head_bg" scale={1.2} active={false} {...onPage(334, 430)} />
      <Text name="nobody" text="#underlings.nomajesty#" outline={4} {...onPage(334, 420)} />
      <Panel size={[580, 184]} {...onPage(330, 594)} />
      <TitlePlaque text="#868#" {...onPage(330, 504)} />
      {FACTS.map(([name, caption, x, y]) => (
        <node name={name} {...onPage(x, y)}>
          <Note text={`#${caption}#`} align="left" />
          <Value name="value" text="—" size={20} align="left" width={196} shrink x={50} />
        </node>
      ))}
      {COUNTERS.map(({ bg, label, caption, x }) => (
        <node name={bg} {...onPage(x, 642)}>
          <Note text={`#${caption}#`} align="left" />
          <Bar name="bar" width={114} height={26} x={106} />
          <BarText name={label} x={106} />
        </node>
      ))}
      <GoldButton
        small
        name="get_military"
        text="#3175#"
        size={[84, 46]}
        interactable={false}
        click="onOrders"
        {...onPage(282, 642)}
      />
      <GoldButton
        small
        name="get_active"
        text="#3175#"
        size={[84, 46]}
        interactable={false}
        click="onVitality"
        {...onPage(554, 642)}
      />
    </node>
    <node name="follower_list" size={[576, 400]} {...onPage(940, 432)}>
      <Layout type="horizontal" />
    </node>
    <Text name="alone" text="#underlings.none#" outline={4} active={false} {...onPage(940, 582)} />
    <GoldButton
      name="get_reward"
      text="#884#"
      size={[250, 60]}
      interactable={false}
      click="onSubCityReward"
      {...onPage(940, 650)}
    />
  </node>
);
