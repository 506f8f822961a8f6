import { limits } from '@/config/settings';
import type { Answer } from '@/network/Connection';
import { Anchor } from '@/network/DataBuffer';
import type { Protocol_S2C_ActivityInfo } from '@/network/protocol/ProtocolActivity';
import { decodeText } from '@/network/text';

type Piece = Answer<Protocol_S2C_ActivityInfo>;

/**
 * Offer of an activity: a text in JSON that arrives in pieces, the last of which has the number 0.
 */
export class ActivityConfig {
  readonly startTime: number;
  readonly endTime: number;

  private _isComplete = false;
  private _text = '';
  /** The first bytes of a character whose others begin the next piece. */
  private _cut: readonly number[] = [];
  private _content: unknown;

  constructor(
    private readonly _type: number,
    { startTime, endTime }: Piece,
  ) {
    this.startTime = startTime;
    this.endTime = endTime;
  }

  get isComplete(): boolean {
    return this._isComplete;
  }

  /** Whether a piece goes on with this text, and does not begin another one. */
  isContinuedBy({ startTime, endTime }: Piece): boolean {
    return !this._isComplete && startTime === this.startTime && endTime === this.endTime;
  }

  add(piece: Piece): void {
    this._text += this._read(piece);
    this._isComplete = piece.index === 0;
  }

  /**
   * Parsed offer; undefined while pieces are missing, or if the text is invalid. It is parsed on
   * the first access.
   */
  get content(): unknown {
    if (this._isComplete && this._text) {
      this._content = parse(this._text, this._type);
      this._text = '';
    }
    return this._content;
  }

  /** The server cuts by bytes, and may cut a character in two: such a piece is read anew from its message. */
  private _read({ activityInfo, activityInfoLen, pp }: Piece): string {
    pp.seekRead(-limits.ASSISTANT_SETTING_LEN);
    const bytes = pp.unread.subarray(0, activityInfoLen);
    const whole = bytes.length - cutOff(bytes);
    if (this._cut.length === 0 && whole === bytes.length) {
      pp.seekRead(0, Anchor.END);
      return activityInfo;
    }
    const text = Uint8Array.from([...this._cut, ...bytes.subarray(0, whole)]);
    this._cut = [...bytes.subarray(whole)];
    pp.seekRead(0, Anchor.END);
    return decodeText(text, 0, text.length);
  }
}

/** Number of bytes at the end that belong to an incomplete character. */
function cutOff(bytes: Uint8Array): number {
  for (let back = 1; back <= Math.min(3, bytes.length); back++) {
    const byte = bytes[bytes.length - back];
    if (byte >= 0xc0) {
      const size = byte >= 0xf0 ? 4 : byte >= 0xe0 ? 3 : 2;
      return back < size ? back : 0;
    }
  }
  return 0;
}

function parse(text: string, type: number): unknown {
  try {
    const content: unknown = JSON.parse(text);
    if (content instanceof Object) {
      return content;
    }
  } catch {
    // Told of below.
  }
  console.error('The description of an activity cannot be read:', type);
  return undefined;
}
