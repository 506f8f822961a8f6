/*
 * Lays out the window where a grown child's four stages stand side by side as cards that scroll
 * sideways. Step builds the part the cards share, and each use hands in its texts, its picture and
 * its buttons. ChildStepUpUI sits on the root, while a StepCard on each card receives the pose and
 * the age. The buttons name their handlers as strings: onStudy, onWake, onPractice and onPurple.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { PriceTag } from '@/core/common/PriceTag';
import { BlockInput, BRUSH_FONT, Label, Mask, type PrefabContent } from '@/engine';
import { Kid } from '@/modules/child/Kid';
import type { Doing, KidLook } from '@/modules/child/kidLook';
import { ChildStepUpUI } from '@/modules/child/school/ChildStepUpUI';
import { StepCard } from '@/modules/child/school/StepCard';
import { GoldButton, GreenButton, INK, Note, Part, ScrollArea } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Four cards fill the scroll area exactly: 4 * 276 + 3 * 28 spacing + 2 * 26 padding = 1240. A
 * wider card or a fifth one makes the row longer than the area.
 */
const CARD = [276, 560] as const;
/**
 * Leaves a margin of 14 at the sides and top of the card: (276 - 248) / 2 = 14, and 148 + 118 =
 * 266 against the card's upper edge at 280.
 */
const VIEW = [248, 236] as const;

/** The buttons of the school, with the texts on them. */
const STUDIES = [
  ['btnAttrStudy', '#child.step.attributes#'],
  ['btnSkillStudy', '#child.step.skill#'],
  ['btnWorkStudy', '#child.step.school#'],
] as const;

interface StepProps {
  /**
   * Tells the cards apart, since the nodes inside them (step, view, notice, buttons) have the same
   * names in all four.
   */
  name: string;
  title: string;
  /**
   * Two lines of 27 centred on y -40 reach down to -67, just above the first study button, whose
   * upper edge is at -68.
   */
  about: string;
  /** The picture of the place. */
  place: string;
  /**
   * Goes to StepCard and not to Kid, which gets only its scale and place here.
   */
  doing: Doing;
  age?: KidLook['age'];
  /** Stand below the picture, from its lower edge. */
  children: PrefabContent;
}

/**
 * The children's y counts from the middle of the card, so the study buttons stand at -96, -164 and
 * -232. The notice plate covers -213 to -107, the same ground as the buttons, so the two can't be
 * read at once. The picture is 300 high in a view of 236, and the mask cuts off the surplus.
 */
const Step = ({ name, title, about, place, doing, age = 'grown', children }: StepProps) => (
  <node name={name} size={CARD}>
    <StepCard doing={doing} age={age} />
    <Part part="ui/kit/panelPlain" size={CARD} z={-2} />
    <node name="step">
      <node name="view" size={VIEW} y={148}>
        <Mask radius={8} />
        <Pic path={`ui/scenes/child_step/${place}`} size={[248, 300]} y={14} />
        <Kid scale={0.54} y={-104} />
      </node>
      <node color={INK.gold} y={4}>
        <Label fontFamily={BRUSH_FONT} fontSize={36} outlineWidth={5} text={title} />
      </node>
      {children}
    </node>
    <Note text={about} size={20} width={232} lineHeight={27} align="center" y={-40} />
    <Part part="ui/kit/plate" name="notice" size={[252, 106]} y={-160}>
      <Note name="hintDesc" size={20} width={226} lineHeight={28} align="center" />
    </Part>
  </node>
);

/** Stages of a grown child: school, awakening, city and purple line. */
export default (
  <node name="child_step_up_view" size="full">
    <ChildStepUpUI />
    <BlockInput />
    <Pic path="ui/scenes/school/yard" size={[1600, 960]} />
    <Part part="ui/kit/dim" size="full" opacity={150} />
    <ScrollArea
      horizontal
      name="ScrollviewSteps"
      size={[1240, 580]}
      spacing={28}
      padding={26}
      y={-32}
    >
      <Step
        name="studyStep"
        title="#child.title.learn#"
        about="#child.step.learn.about#"
        place="study"
        doing="read"
        age="big"
      >
        <node name="buttons">
          {STUDIES.map(([name, text], index) => (
            <GreenButton
              name={name}
              text={text}
              size={[232, 56]}
              click="onStudy"
              y={-96 - index * 68}
            >
              <PriceTag x={84} y={30} />
            </GreenButton>
          ))}
        </node>
      </Step>
      <Step
        name="wakeStep"
        title="#child.title.awake#"
        about="#child.step.awake.about#"
        place="wake"
        doing="wish"
      >
        <node name="buttons">
          <GoldButton name="btnWakeStudy" size={[224, 64]} click="onWake" y={-160}>
            <PriceTag x={84} y={34} />
          </GoldButton>
        </node>
      </Step>
      <Step
        name="practiceStep"
        title="#wifeandson.advance.text8#"
        about="#child.step.city.about#"
        place="practice"
        doing="stand"
      >
        <node name="buttons">
          <GoldButton name="btnPracticeStudy" size={[224, 64]} click="onPractice" y={-160}>
            <PriceTag x={84} y={34} />
          </GoldButton>
        </node>
      </Step>
      <Step
        name="purpleStep"
        title="#child.desc.text2#"
        about="#child.step.purple.about#"
        place="purple"
        doing="balance"
      >
        <node name="buttons">
          <GoldButton
            name="btnPurpleStudy"
            text="#child.purple.text1#"
            size={[224, 64]}
            click="onPurple"
            y={-160}
          />
        </node>
      </Step>
    </ScrollArea>
    <node name="headNode" size="full">
      <CommonHead title="#wifeandson.advance#" />
    </node>
  </node>
);
