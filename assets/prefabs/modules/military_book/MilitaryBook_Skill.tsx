/*
 * Shows the skill texts of a book in a dialog, as five lines named skilldesv1 to skilldesv5.
 */
import { MilitaryBook_Skill } from '@/modules/military_book/MilitaryBook_Skill';
import { DialogFrame, Dim, Rich } from '@/theme';

/**
 * The lines start 70 apart, from y 124 to -156, so each has room for two rows of 28.
 */
export default (
  <node name="MilitaryBook_Skill" size="full">
    <MilitaryBook_Skill />
    <Dim />
    <DialogFrame name="bg" size={[680, 440]} titleName="titile" close="close" onClose="disposeSelf">
      <node name="lines" y={124}>
        {[0, 1, 2, 3, 4].map((line) => (
          <Rich
            name={`skilldesv${line + 1}`}
            align="left"
            width={590}
            lineHeight={28}
            x={-295}
            y={-70 * line}
          />
        ))}
      </node>
    </DialogFrame>
  </node>
);
