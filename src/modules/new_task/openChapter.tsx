import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate } from '@/engine';
import { GreatLetters, Part } from '@/theme';
import { Pic } from '@/theme/Pic';
import { ChapterScene } from './ChapterScene';

/** Drawing order below the animation of the chapter's number. */
const BEHIND = -1;

/** A new chapter begins: its sight rises from the dark, and a stroke across the whole screen bears its name. */
export function openChapter(name: string, sight: string): void {
  void AudioMgr.instance.playSfx('48-Skill_drum');
  const scene = instantiate(
    <node name="chapter" size="full">
      <ChapterScene />
      <Part part="ui/kit/dim" name="dim" size="full" opacity={0} />
      <node name="sight" size={[270, 270]} y={196} scale={1.5} opacity={0}>
        <Pic path="ui/scenes/task/ring/well" size={[270, 270]} />
        <Pic path={sight} size={[222, 222]} />
        <Pic path="ui/scenes/task/ring/gold" size={[270, 270]} />
      </node>
      <Pic
        name="ink"
        path="ui/scenes/won/stroke/red"
        size={[1600, 216]}
        anchor={[0, 0.5]}
        x={-800}
        y={-140}
        scale={[0, 1]}
      />
      <GreatLetters name="name" text={name} size={96} y={-136} scale={1.4} opacity={0} />
    </node>,
  );
  UIManager.instance.pop.addChild(scene, BEHIND);
}
