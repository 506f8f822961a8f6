import { CdItem } from '@/core/common/CdItem';
import type { PrefabHandler } from '@/engine';
import type { Autofill, FieldKind } from '@/engine/PageField';
import { GreenButton, InputBox, Note, Part } from '@/theme';
import type { Place } from '@/theme/place';
import { CdGround } from './CdGround';

const WIDTH = 300;
const HEIGHT = 44;
const BUTTON_WIDTH = 112;
const CODE_WIDTH = WIDTH - BUTTON_WIDTH - 8;
/** The captions stand to the left, so the fields lie right of the middle. */
const MIDDLE = 45;

interface FieldProps extends Place {
  caption: string;
  /** The name of the field's node. */
  field: string;
  kind?: FieldKind;
  autofill?: Autofill;
  placeholder?: string;
  maxLength?: number;
  /** The method that the return key runs. */
  returned?: PrefabHandler;
}

function Caption({ text }: { text: string }) {
  return <Note text={text} size={20} align="right" x={MIDDLE - WIDTH / 2 - 16} />;
}

/** A line of a form: what is asked for, and the field for it. */
export function Field({
  caption,
  field,
  kind,
  autofill,
  placeholder,
  maxLength,
  returned,
  ...place
}: FieldProps) {
  return (
    <node {...place}>
      <Caption text={caption} />
      <InputBox
        name={field}
        size={[WIDTH, HEIGHT]}
        x={MIDDLE}
        kind={kind}
        autofill={autofill}
        placeholder={placeholder}
        maxLength={maxLength}
        returned={returned}
      />
    </node>
  );
}

/** The line for the code that is sent to a phone, with the button that asks for it. */
export function SmsCodeField(place: Place) {
  return (
    <node name="node_sms" {...place}>
      <Caption text="#16512#" />
      <InputBox
        name="editboxSMS"
        autofill="one-time-code"
        size={[CODE_WIDTH, HEIGHT]}
        maxLength={6}
        x={MIDDLE + (CODE_WIDTH - WIDTH) / 2}
      />
      <GreenButton
        name="btnGetSMS"
        text="获取"
        size={[BUTTON_WIDTH, HEIGHT]}
        x={MIDDLE + (WIDTH - BUTTON_WIDTH) / 2}
        click="onGetSMS"
      >
        <CdItem />
        <CdGround />
        <Part
          part="ui/kit/paper"
          name="cd_ground"
          size={[60, 30]}
          x={BUTTON_WIDTH / 2 + 35}
          active={false}
        />
      </GreenButton>
    </node>
  );
}
