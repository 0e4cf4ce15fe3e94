/** Reads the writes that clients send. */
import { checkFields, checkTime, checkValue } from '../documents/check.ts';
import type { FieldTransform, Precondition, Write } from '../documents/commit.ts';
import { expectFieldPath, expectList, expectObject } from '../documents/expect.ts';
import { splitPath } from '../documents/fieldPath.ts';
import { checkDocumentName } from '../documents/names.ts';
import type { Transform } from '../documents/transforms.ts';
import { isNumber, listOf, type NumberValue, type Value } from '../documents/values.ts';
import { badRequest } from '../http.ts';
import type { JsonObject } from '../json.ts';

const readPath = (path: unknown): string[] => splitPath(expectFieldPath(path));

function readNumber(value: unknown): NumberValue {
  const number = checkValue(value);
  if (!isNumber(number)) throw badRequest('A number is expected');
  return number;
}

/**
 * Wrapped as one array value, so that the items are checked as the content of an array, and then
 * unwrapped again.
 */
const readItems = (list: unknown): Value[] => listOf(checkValue({ arrayValue: list }));

function readTransform(given: unknown): FieldTransform {
  const field = expectObject(given, 'transform');
  return { path: readPath(field.fieldPath), transform: readKind(field) };
}

/**
 * The first kind that is present wins, in the order of these lines, and any others are ignored. A
 * server value other than REQUEST_TIME falls through and, with no other kind present, is refused
 * as unknown.
 */
function readKind(field: JsonObject): Transform {
  if (field.setToServerValue === 'REQUEST_TIME') return { kind: 'serverTime' };
  for (const kind of ['increment', 'maximum', 'minimum'] as const)
    if (field[kind] !== undefined) return { kind, operand: readNumber(field[kind]) };
  if (field.appendMissingElements !== undefined)
    return { kind: 'union', items: readItems(field.appendMissingElements) };
  if (field.removeAllFromArray !== undefined) return { kind: 'remove', items: readItems(field.removeAllFromArray) };
  throw badRequest('Unknown transform');
}

/**
 * Undefined means that nothing is required, so exists: false must stay distinct from a missing
 * exists.
 */
function readPrecondition(given: unknown): Precondition {
  const { exists, updateTime } = expectObject(given, 'precondition');
  if (exists !== undefined && typeof exists !== 'boolean') throw badRequest('exists is no boolean');
  return { exists, updateTime: updateTime === undefined ? undefined : checkTime(updateTime) };
}

/**
 * Delete, verify and transform are looked for in this order, and anything else has to be an
 * update. A missing precondition is read as an empty one.
 */
function readWrite(given: unknown): Write {
  const write = expectObject(given, 'write');
  const precondition = readPrecondition(write.currentDocument ?? {});
  if (write.delete !== undefined) return { kind: 'delete', name: checkDocumentName(write.delete), precondition };
  if (write.verify !== undefined) return { kind: 'verify', name: checkDocumentName(write.verify), precondition };
  const transforms = (list: unknown) => expectList(list ?? [], 'list of transforms').map(readTransform);
  if (write.transform !== undefined) {
    const { document, fieldTransforms } = expectObject(write.transform, 'transform');
    const name = checkDocumentName(document);
    // A write of transforms alone becomes an update without fields. Its mask is an empty list
    // rather than undefined, which is what an update without a mask gets.
    return { kind: 'update', name, precondition, fields: {}, mask: [], transforms: transforms(fieldTransforms) };
  }
  const { name, fields = {} } = expectObject(write.update, 'write');
  // An empty updateMask thus gives an empty list of paths, which the mask below keeps apart from
  // no updateMask at all.
  const { fieldPaths = [] } = expectObject(write.updateMask ?? {}, 'update mask');
  return {
    kind: 'update',
    name: checkDocumentName(name),
    precondition,
    fields: checkFields(fields),
    mask: write.updateMask === undefined ? undefined : expectList(fieldPaths, 'update mask').map(readPath),
    transforms: transforms(write.updateTransforms),
  };
}

/**
 * All writes are read before the list is returned, so a malformed one throws before WriteStream
 * commits any of them. A missing list counts as empty.
 */
export const readWrites = (writes: unknown): Write[] => expectList(writes ?? [], 'list of writes').map(readWrite);
