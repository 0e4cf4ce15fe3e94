/** Refuses what the database can't hold, and brings everything else into the one form in which it is stored. */
import { badRequest } from '../http.ts';
import { isObject } from '../json.ts';
import { expectObject, malformed } from './expect.ts';
import { checkDocumentName, isReserved, MOST_BYTES_OF_A_NAME } from './names.ts';
import { double, type Fields, type Value } from './values.ts';

const MOST_BYTES_OF_A_DOCUMENT = 1_048_576;
/**
 * Applies to values inside nested maps as well, since checkAll handles both levels.
 */
const MOST_BYTES_OF_A_PROPERTY = 1_048_487;
const DEEPEST_MAP = 20;
const EARLIEST_TIME = Date.parse('0001-01-01T00:00:00Z');
const LATEST_TIME = Date.parse('9999-12-31T23:59:59.999Z');

/**
 * A value in its stored form, with the size that counts towards the limits. That size follows the
 * rules in checkAny and is not the length of the JSON.
 */
interface Sized<T> {
  content: T;
  bytes: number;
}
const sized = (content: Value, bytes: number): Sized<Value> => ({ content, bytes });

/**
 * Length is measured in UTF-8 bytes, not characters. The name __type__ is let through although it
 * has the reserved form.
 */
function checkPropertyName(name: string): void {
  if (name === '') throw badRequest('A property has no name');
  if (isReserved(name) && name !== '__type__') throw badRequest(`The property name ${name} is reserved`);
  if (Buffer.byteLength(name) > MOST_BYTES_OF_A_NAME)
    throw badRequest(`The name of a property is longer than ${MOST_BYTES_OF_A_NAME} bytes`);
}

/** The stored form ends at microseconds. */
export function checkTime(time: unknown): string {
  const parts =
    typeof time === 'string' && /^(\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d)(?:\.(\d{1,9}))?(Z|[+-]\d\d:\d\d)$/.exec(time);
  // When the pattern doesn't match, seconds and zone are undefined and the date parsed below is
  // NaN.
  const [, seconds, fraction = '', zone] = parts || [];
  // The fraction is left out, since a Date holds no more than milliseconds; it is put back as text
  // below.
  const milliseconds = Date.parse(`${seconds}${zone}`);
  // Written as a negation so that NaN, which fails both comparisons, is refused too.
  if (!(milliseconds >= EARLIEST_TIME && milliseconds <= LATEST_TIME)) throw malformed('time', time);
  // Digits after the sixth are cut off, not rounded. What remains is shown with no, three or six
  // digits: 000 gives nothing, 5 gives .500 and 1234 gives .123400.
  const digits = fraction.slice(0, 6).replace(/0+$/, '');
  const shown = digits && `.${digits.padEnd(digits.length > 3 ? 6 : 3, '0')}`;
  // The offset is turned into UTC here: 2024-01-01T01:00:00.5+01:00 becomes
  // 2024-01-01T00:00:00.500Z.
  return `${new Date(milliseconds).toISOString().slice(0, -'.000Z'.length)}${shown}Z`;
}

function checkInteger(content: unknown): Value {
  const given = typeof content === 'number' || typeof content === 'string';
  // The pattern comes before BigInt, which throws an error of its own on a number such as 1.5.
  const integer = given && /^-?\d{1,19}$/.test(`${content}`) ? BigInt(content) : undefined;
  // Nineteen digits can still exceed 64 bits. Wrapping changes such a number, 9223372036854775808
  // into its negative, and the difference reveals it.
  if (integer === undefined || BigInt.asIntN(64, integer) !== integer) throw malformed('64-bit integer', content);
  // Gives equal integers the same text: "007" is stored as "7".
  return { integerValue: String(integer) };
}

function checkDouble(content: unknown): Value {
  // Blank text is excluded because Number would turn it into 0.
  const given = typeof content === 'number' || (typeof content === 'string' && content.trim() !== '');
  const number = given ? Number(content) : Number.NaN;
  if (Number.isNaN(number) && content !== 'NaN') throw malformed('number', content);
  return double(number);
}

function checkBytes(content: unknown): Sized<Value> {
  // Takes the standard and the URL alphabet, with or without padding. Encoding again below leaves
  // one form: _-8 is stored as /+8= and counts as two bytes.
  if (typeof content !== 'string' || !/^[\w+/-]*={0,2}$/.test(content)) throw badRequest('Bytes are not in base64');
  const bytes = Buffer.from(content, 'base64');
  return sized({ bytesValue: bytes.toString('base64') }, bytes.length);
}

function checkGeoPoint(content: unknown): Value {
  // A coordinate left out counts as 0, so an empty object is the point 0, 0. The limits themselves
  // are permitted.
  const { latitude = 0, longitude = 0 } = expectObject(content, 'value');
  const numbers = typeof latitude === 'number' && typeof longitude === 'number';
  if (!numbers || Math.abs(latitude) > 90 || Math.abs(longitude) > 180)
    throw badRequest('A geographical point lies outside the permitted range');
  return { geoPointValue: { latitude, longitude } };
}

function checkArray(content: unknown, depth: number): Sized<Value> {
  const { values = [] } = expectObject(content, 'value');
  if (!Array.isArray(values)) throw badRequest('An array has no list of values');
  // Only direct nesting is refused; a map between two arrays makes it acceptable.
  if (values.some(value => isObject(value) && 'arrayValue' in value))
    throw badRequest('An array directly inside another one is not supported');
  // The depth is passed on unchanged, because only maps count towards the limit on nesting.
  const items = values.map(value => checkAny(value, depth));
  const bytes = items.reduce((sum, item) => sum + item.bytes, 0);
  // An empty array is stored without a values key, whether the input had an empty list or none.
  return sized({ arrayValue: items.length ? { values: items.map(item => item.content) } : {} }, bytes);
}

function checkMap(content: unknown, depth: number): Sized<Value> {
  // The outermost map has depth 0, so twenty maps inside one another pass, the innermost at depth
  // 19, and the next one is refused.
  if (depth >= DEEPEST_MAP) throw badRequest('A map is nested too deeply');
  const { content: fields, bytes } = checkAll(expectObject(content, 'value').fields ?? {}, depth + 1);
  return sized({ mapValue: { fields } }, bytes);
}

function checkAny(value: unknown, depth: number): Sized<Value> {
  // The single key of a value names its type. Anything but exactly one key is refused, even where
  // the second is unknown.
  const [kind, ...others] = isObject(value) ? Object.keys(value) : [];
  if (!isObject(value) || kind === undefined || others.length) throw badRequest('A value has no type, or several');
  const content = value[kind];
  switch (kind) {
    case 'nullValue':
      // The given content is ignored, so any content ends up as null.
      return sized({ nullValue: null }, 1);
    case 'booleanValue':
      if (typeof content !== 'boolean') throw malformed('boolean', content);
      return sized({ booleanValue: content }, 1);
    case 'integerValue':
      return sized(checkInteger(content), 8);
    case 'doubleValue':
      return sized(checkDouble(content), 8);
    case 'timestampValue':
      return sized({ timestampValue: checkTime(content) }, 8);
    case 'stringValue': {
      if (typeof content !== 'string') throw malformed('text', content);
      const text = content.replace(/\p{Surrogate}/gu, '?'); // a lone surrogate has no UTF-8 form
      // Measured after the replacement above, and one byte is added: "abc" counts as 4.
      return sized({ stringValue: text }, Buffer.byteLength(text) + 1);
    }
    case 'bytesValue':
      return checkBytes(content);
    case 'referenceValue': {
      const name = checkDocumentName(content);
      return sized({ referenceValue: name }, Buffer.byteLength(name));
    }
    case 'geoPointValue':
      return sized(checkGeoPoint(content), 16);
    case 'arrayValue':
      return checkArray(content, depth);
    case 'mapValue':
      return checkMap(content, depth);
    default:
      throw badRequest(`Unknown type of value: ${kind}`);
  }
}

function checkAll(fields: unknown, depth: number): Sized<Fields> {
  let total = 0;
  const entries = Object.entries(expectObject(fields, 'fields')).map(([name, value]) => {
    checkPropertyName(name);
    const { content, bytes } = checkAny(value, depth);
    if (bytes > MOST_BYTES_OF_A_PROPERTY)
      throw badRequest(`The value of "${name}" is longer than ${MOST_BYTES_OF_A_PROPERTY} bytes`);
    // Each field costs its name, one byte and its value: an integer called "ab" takes 2 + 1 + 8 =
    // 11 bytes. For a map, this sum is the size of the map's own value.
    total += Buffer.byteLength(name) + 1 + bytes;
    return [name, content] as const;
  });
  return { content: Object.fromEntries(entries), bytes: total };
}

/**
 * Drops the size: the limit on a whole document is applied in checkDocument, which knows the name.
 */
export const checkValue = (value: unknown): Value => checkAny(value, 0).content;
export const checkFields = (fields: unknown): Fields => checkAll(fields, 0).content;

/**
 * Runs on the fields as a commit leaves them, since masks and transforms can push a document over
 * a limit that the given fields kept. Its name and 32 bytes count too; a total exactly at the
 * limit passes.
 */
export function checkDocument(name: string, fields: Fields): Fields {
  const { content, bytes } = checkAll(fields, 0);
  if (bytes + Buffer.byteLength(name) + 32 > MOST_BYTES_OF_A_DOCUMENT)
    throw badRequest(`A document is longer than ${MOST_BYTES_OF_A_DOCUMENT} bytes`);
  return content;
}
