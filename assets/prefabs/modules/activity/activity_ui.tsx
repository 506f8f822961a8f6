/*
 * Lays out an activity page with a painting behind it, a title, a description, three reward lines
 * and a chest, and below them a time line and a scrolling list. `ActivityUI` receives the row
 * prefab for that list and the table of paintings. The painting comes before `mainBg` among the
 * children, so the content lies over it.
 */
import { BELOW, onPage } from '@/core/common/onPage';
import { Animator, BlockInput, Picture } from '@/engine';
import { ActivityUI } from '@/modules/activity/ActivityUI';
import { INK, Occasion, OfferTitle, Part, ScrollArea, Text } from '@/theme';
import { TallAsWindow } from '@/theme/TallAsWindow';
import row from './activity_reward_item';

/**
 * Each number leads to a pair of scene and host; 1 and 5 share a scene but differ in their host.
 */
const PAINTINGS = {
  1: ['muster', 'guanyu'],
  2: ['tower', 'zhangliao'],
  3: ['granary', 'huangyueying'],
  4: ['harbour', 'lusu'],
  5: ['muster', 'zhaoyun'],
  6: ['treasure', 'mizhu'],
  7: ['summit', 'caocao'],
} as const;

/**
 * Distance from one reward line to the next: the three lie at 162, 196 and 230. Each chip is 2
 * lower than this, which leaves a gap between them.
 */
const BAR = 34;

export default (
  <node name="activity_ui" size={[1224, 568]}>
    <ActivityUI _rewardItemPfb={row} _paintings={PAINTINGS} />
    <BlockInput />
    <node name="painting" size={[1280, 720]} y={BELOW}>
      <TallAsWindow />
      <Occasion host="" gifts="fortune" />
    </node>
    <node name="mainBg">
      <node name="leftBar">
        <OfferTitle name="mainName" {...onPage(42, 154)} />
        <Text
          name="mainDesc"
          outline={4}
          align="left"
          width={540}
          anchor={[0, 1]}
          {...onPage(42, 190)}
        />
        {[1, 2, 3].map((place) => (
          <Part
            part="ui/kit/chip"
            name={`barItem${place}`}
            size={[210, BAR - 2]}
            {...onPage(716, 128 + place * BAR)}
          >
            <Text
              name="rewardDesc"
              color={INK.gold}
              lineHeight={BAR}
              anchor={[0.5, 1]}
              y={BAR / 2}
            />
          </Part>
        ))}
        <node name="boxIcon" size={[110, 96]} {...onPage(880, 640)}>
          <node name="effNode" size={[160, 160]}>
            <Animator />
          </node>
          <node size="full">
            <Picture sizing="custom" path="ui/scenes/task/chest/open" />
          </node>
        </node>
      </node>
      <node name="rightBar">
        <Part part="ui/kit/chip" size={[360, 34]} {...onPage(222, 268)} />
        <Text name="timeLb" color={INK.gold} width={336} shrink {...onPage(222, 268)} />
        <ScrollArea
          name="scrollview"
          size={[790, 400]}
          spacing={8}
          padding={10}
          {...onPage(435, 494)}
        />
      </node>
    </node>
  </node>
);
