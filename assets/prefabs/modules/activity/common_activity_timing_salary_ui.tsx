/*
 * Lays out an offer of two daily meals, lunch on the left and dinner on the right. Each `Meal`
 * holds three pictures of its box in one spot, and just the `empty` one starts active.
 * `TimingSalaryActivityView` sits on the root, and the two buttons name its separate click
 * handlers. Below each meal a button and a stamp share one position.
 */
import { Layout } from '@/engine';
import { HostSpeech } from '@/modules/activity/com/HostSpeech';
import { TimingSalaryActivityView } from '@/modules/activity/TimingSalaryActivityView';
import { GoldButton, Occasion, OfferNote, OfferTitle, Panel, Stamp, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';

const MEAL = 'ui/scenes/activity/meal/';
/** The middle of the boxes and of the buttons below them. */
const [BOXES, BUTTONS] = [-96, -308];

/**
 * Drawn alike in the three states, so the box does not jump when one state replaces another.
 */
const Box = () => <Pic path={`${MEAL}box`} size={[320, 170]} y={-60} />;
/**
 * The served box passes another name, so a lookup by name must tell `bashou` from `handle`.
 */
const Handle = ({ name = 'handle' }) => (
  <Pic name={name} path={`${MEAL}handle`} size={[330, 220]} y={37} />
);

interface MealProps {
  name: string;
  title: string;
  /**
   * Shown as it stands; changing this text alters no opening time.
   */
  hours: string;
  /**
   * File names of the dish pictures, from left to right. They are placed at (index - 1) * 82, so
   * three of them sit at -82, 0 and 82; a fourth would land at 164 and push the group off centre.
   */
  dishes: readonly string[];
  x: number;
}

/** A meal in its box: shut, served or eaten. */
const Meal = ({ name, title, hours, dishes, x }: MealProps) => (
  <node name={name} x={x} y={BOXES}>
    <Panel size={[372, 436]} y={-40} />
    <Title text={title} size={32} x={-96} y={152} />
    <OfferNote name="time_bg" text={hours} sign="限时" width={200} x={66} y={152} />
    <node name="empty" scale={0.8}>
      <Box />
      <Handle />
    </node>
    <node name="full" scale={0.8} active={false}>
      <Box />
      {dishes.map((dish, index) => (
        <Pic
          name={`food_${index + 1}`}
          path={`ui/scenes/feast/dish/${dish}`}
          size={[132, 114]}
          x={(index - 1) * 82}
          y={-2}
        />
      ))}
      <Handle name="bashou" />
    </node>
    <node name="closed" scale={0.8} active={false}>
      <Box />
      <Pic path={`${MEAL}lid`} size={[320, 90]} y={0} />
      <Handle />
    </node>
    <node name="goods" y={-146}>
      <Layout type="horizontal" fits spacing={8} />
    </node>
  </node>
);

/**
 * The middle of each meal, used by its box, button and stamp alike so that they stay in one
 * column.
 */
const [LEFT, RIGHT] = [-210, 174];

export default (
  <node name="common_activity_timing_salary_ui" size="full">
    <TimingSalaryActivityView />
    <node name="bg" size="full">
      <Occasion place="granary" host="huatuo" gifts="feast" />
    </node>
    <HostSpeech topic="salary" />
    <OfferTitle name="title" x={-378} y={214} />
    <Text text="#activity.salary.content#" outline={4} align="left" x={-376} y={158} />
    <Meal
      name="lunch"
      title="#activity.salary.lunch#"
      hours="10:00 - 24:00"
      dishes={['bun', 'meat', 'wine']}
      x={LEFT}
    />
    <Meal
      name="dinner"
      title="#activity.salary.dinner#"
      hours="18:00 - 24:00"
      dishes={['meat', 'bun', 'wine']}
      x={RIGHT}
    />
    <GoldButton name="confirm_lunch" text="#811#" x={LEFT} y={BUTTONS} click="onLunchClick" />
    <GoldButton name="confirm_dinner" text="#811#" x={RIGHT} y={BUTTONS} click="onDinnerClick" />
    <Stamp name="drawed_lunch" text="#621#" x={LEFT} y={BUTTONS} />
    <Stamp name="drawed_dinner" text="#621#" x={RIGHT} y={BUTTONS} />
  </node>
);
