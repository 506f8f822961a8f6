import { keys } from '@/config/settings';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { type HttpFields, HttpRequest } from '../HttpRequest';
import { md5Text } from '../md5Text';
import type { WebAnswer } from './ChannelTypes';

/** The time as forms carry it: whole seconds since 1970. */
export function now(): number {
  return Math.floor(Date.now() / 1000);
}

/** The digest of some values and of a key, by which the web services know genuine clients. */
export function signOf(key: string, ...values: (string | number)[]): string {
  return md5Text(values.join('') + key);
}

/** Names of a form's fields with blanks between them. */
type FieldNames<Form, Text extends string> = Text extends `${infer Name} ${infer More}`
  ? `${Name & keyof Form & string} ${FieldNames<Form, More>}`
  : Text & keyof Form;

/** Ends a form with the sign of some of its fields. */
export function signed<Form extends HttpFields, Text extends string>(
  form: Form,
  fields: Text & FieldNames<Form, Text>,
  key = keys.app,
): Form & { sign: string } {
  return { ...form, sign: signOf(key, ...fields.split(' ').map((field) => form[field])) };
}

export async function get<Data, Info = string>(
  address: string,
  form: HttpFields,
): Promise<WebAnswer<Data, Info>> {
  return readAnswer(await HttpRequest.instance.get(address, form));
}

export async function post<Data, Info = string>(
  address: string,
  form: HttpFields,
): Promise<WebAnswer<Data, Info>> {
  return readAnswer(await HttpRequest.instance.post(address, form));
}

/** Asks for a list. A refusal gives an empty one, a failure rejects with one. */
export async function getList<Entry>(address: string, form: HttpFields): Promise<Entry[]> {
  const { status, data } = await get<Entry[]>(address, form).catch(failEmpty);
  return status === ServerRetStatusEnum.SUCCESS && Array.isArray(data) ? data : [];
}

/** A page in place of a record is no answer. */
function readAnswer<Answer extends object>(answer: Answer | null): Answer {
  if (typeof answer !== 'object' || answer === null || Array.isArray(answer)) {
    throw new Error('The web service gave no record');
  }
  return answer;
}

/**
 * Waits for an answer without an end, so that the screen stays as it is and the player can try
 * again.
 */
export function whenAnswered<Reply>(request: Promise<Reply>): Promise<Reply> {
  return new Promise((resolve) => {
    request.then(resolve, () => {});
  });
}

/** For `catch`: lists that cannot be had fail with an empty one. */
export function failEmpty(): never {
  throw [];
}
