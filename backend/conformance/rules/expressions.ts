/** The results of access-rule expressions for one document. */
import { double, int, list, map, PlainCalls, text } from '../plainCalls.ts';
import { once, outcome, type Table } from '../table.ts';
import { KEEPER, rulesFile } from './stage.ts';

/**
 * The fields that the expressions read, in the form of the REST interface, with one or more for
 * each kind of value. `large` is 2^53 + 1 and is passed as text, because a JavaScript number would
 * round it to 9007199254740992. `ts` has microseconds, so `toMillis()` cuts it to 1709212455678
 * and a timestamp made from that number is not equal to it. `ref` needs the full name of a
 * document, hence the `root`. Don't add a field called `missing` or `zz`: many expressions rely on
 * their absence.
 */
const record = (root: string) => ({
  s: text('héllo'),
  ann: text('me'),
  i: int(7),
  large: int('9007199254740993'),
  neg: int(-3),
  f: double(2.5),
  whole: double(3),
  t: { booleanValue: true },
  n: { nullValue: null },
  l: list(int(1), int(2), int(2), text('a')),
  el: list(),
  m: map({ a: int(1), b: map({ c: text('x') }), 'a.b': int(5) }),
  em: map({}),
  ts: { timestampValue: '2024-02-29T13:14:15.678901Z' },
  ref: { referenceValue: `${root}/users/ann` },
  by: { bytesValue: 'AQI=' },
  geo: { geoPointValue: { latitude: 1, longitude: 2 } },
});

/** One expression a line: those that hold, and those that don't, or that fail. */
const EXPRESSIONS = {
  logic: {
    holds: `
      resource.data.t
      true || resource.data.missing
      resource.data.missing || true
      resource.data.s || true
      !(false && resource.data.missing)
      !(resource.data.missing && false)
      resource.data.missing == 1 || resource.data.i == 7
      true ? true : resource.data.missing
      resource.data.t ? resource.data.i == 7 : false
      resource.data.i > 5 && resource.data.i < 10 || false
      1 < 2 == true
      !true == false
      null == null
      resource.data.n == null
      1 != '1'
      [resource.data.missing, 1] == [] || true
      true && ([1, resource.data.missing] == [] || true)
      true && (false || [resource.data.missing, 1] == [] || true)
      resource.data.missing && (false || [resource.data.missing, 1] == [] || true)
      debug(resource.data.i) == 7`,
    fails: `
      resource.data.i
      !resource.data.n
      false && resource.data.missing
      true && ([resource.data.missing, 1] == [] || true)
      true && (resource.data.missing && [resource.data.missing, 1] == [] || true)
      1 == '1'
      1 < 'a'`,
  },
  numbers: {
    holds: `
      resource.data.i == 7.0
      resource.data.i is int
      resource.data.i is number
      resource.data.i > 6.5
      resource.data.f is float
      resource.data.f is number
      resource.data.whole is float
      resource.data.whole == 3
      resource.data.i / 2 == 3
      resource.data.i / 2.0 == 3.5
      resource.data.neg / 2 == -1
      resource.data.neg % 2 == -1
      resource.data.i * resource.data.f == 17.5
      resource.data.i + 0.5 == 7.5
      -resource.data.i == -7
      1 + 2 * 3 == 7
      (1 + 2) * 3 == 9
      resource.data.large == 9007199254740993
      int('7') == 7
      int(2.9) == 2
      float('2.5') == 2.5
      math.abs(-2) == 2
      math.ceil(1.2) == 2
      math.floor(1.8) == 1
      math.round(1.5) == 2
      math.pow(2, 3) == 8
      math.sqrt(9) == 3`,
    fails: `
      resource.data.i is float
      resource.data.whole is int
      resource.data.i / 2 == 3.5
      resource.data.i / 0 == 1
      int('7.5') == 7
      int('x') == 0
      math.isNaN(1.0)`,
  },
  texts: {
    holds: String.raw`
      resource.data.s == "héllo"
      resource.data.s is string && resource.data.t is bool
      resource.data.s.size() == 5
      resource.data.s.toUtf8().size() == 6
      resource.data.s[0] == 'h'
      resource.data.s[0:2] == 'hé'
      resource.data.s + '!' == 'héllo!'
      resource.data.s < 'z'
      resource.data.s.matches('h.*')
      resource.data.s.matches('(?i)HÉLLO')
      'a@b.co'.matches('^[^@]+@[^@]+\\.[a-z]+$')
      resource.data.s.split('l') == ['hé', '', 'o']
      resource.data.s.replace('l', 'L') == 'héLLo'
      'a.b'.replace('.', '-') == '---'
      ' a '.trim() == 'a'
      'ABC'.lower() == 'abc'
      'it\'s' == "it's"
      'a\nb'.size() == 3
      string(7) == '7'
      string(2.5) == '2.5'
      string(true) == 'true'
      string(null) == 'null'
      hashing.md5('a').toHexString() == '0CC175B9C0F1B6A831C399E269772661'
      hashing.md5('a').toBase64() == 'DMF1ucDxtqgxw5niaXcmYQ=='
      hashing.sha256('a').size() == 32`,
    fails: String.raw`
      resource.data.s.matches('ell')
      resource.data.s.matches('\\w+')
      resource.data.s.upper() == 'HÉLLO'
      'a' + 1 == 'a1'
      bool('true')
      resource.data.s.split('').size() == 5`,
  },
  maps: {
    holds: `
      resource.data['i'] == 7
      resource.data[request.auth.uid] == 'me'
      resource.data.m.b.c == 'x'
      resource.data.m['a.b'] == 5
      resource.data.get('missing', 3) == 3
      resource.data.get('missing', null) == null
      resource.data.get(['m', 'b', 'c'], '') == 'x'
      resource.data.get('m.b', 'no') == 'no'
      'i' in resource.data
      !('zz' in resource.data)
      'i' in resource.data.keys()
      resource.data.m is map
      resource.data.keys().hasAll(['i', 's'])
      resource.data.keys().hasAll([])
      resource.data.keys().hasAny(['zz', 's'])
      resource.data.m.keys().hasOnly(['a', 'b', 'a.b', 'q'])
      resource.data.m.size() == 3
      resource.data.m.values().size() == 3
      resource.data.m == {'a': 1, 'b': {'c': 'x'}, 'a.b': 5}
      resource.data.em == {}
      {'a': 1}.a == 1
      resource.data.m.diff({'a': 2}).changedKeys() == ['a'].toSet()
      resource.data.m.diff({'a': 2}).addedKeys().size() == 2
      resource.data.m.diff({'q': 2}).removedKeys() == ['q'].toSet()
      resource.data.m.diff({'a': 1}).unchangedKeys().hasOnly(['a'])
      resource.data.m.diff({'a': 1}).affectedKeys().hasAny(['b'])
      resource.data.diff(resource.data).affectedKeys().size() == 0`,
    fails: `
      resource.data.missing == null
      'zz' in resource.data
      resource.data.keys() is set`,
  },
  'lists and sets': {
    holds: `
      resource.data.l == [1, 2, 2, 'a']
      resource.data.l.size() == 4
      resource.data.l[0] == 1
      resource.data.l[1:3] == [2, 2]
      resource.data.l.hasAny([1, 9])
      resource.data.l.hasAll([1, 'a'])
      resource.data.l.hasOnly([1, 2, 'a'])
      resource.data.l.concat([5]).size() == 5
      resource.data.l.removeAll([2]) == [1, 'a']
      resource.data.l.join(',') == '1,2,2,a'
      2 in resource.data.l
      null in ['a'].concat([null])
      resource.data.l is list
      resource.data.el == []
      [1, [2]] == [1, [2]]
      resource.data.l.toSet() == [1, 2, 'a'].toSet()
      resource.data.l.toSet().size() == 3
      ['a', 'b'].toSet().union(['c'].toSet()).size() == 3
      ['a', 'b'].toSet().intersection(['b'].toSet()) == ['b'].toSet()
      ['a', 'b'].toSet().difference(['b'].toSet()).hasOnly(['a'])`,
    fails: `
      resource.data.l[9] == 1
      resource.data.l[-1] == 'a'
      2.0 in resource.data.l
      resource.data.i in []
      resource.data.i in {'7': 1}
      ['a'] == ['a'].toSet()
      [1, 2].hasAll([2, 1].toSet())
      resource.data.l.toSet() is list`,
  },
  times: {
    holds: `
      resource.data.ts is timestamp
      resource.data.ts.year() == 2024
      resource.data.ts.month() == 2
      resource.data.ts.day() == 29
      resource.data.ts.hours() == 13
      resource.data.ts.minutes() == 14
      resource.data.ts.seconds() == 15
      resource.data.ts.nanos() == 678901000
      resource.data.ts.dayOfWeek() == 4
      resource.data.ts.dayOfYear() == 60
      resource.data.ts.toMillis() == 1709212455678
      resource.data.ts.date() == timestamp.date(2024, 2, 29)
      resource.data.ts.time() == duration.time(13, 14, 15, 678901000)
      resource.data.ts < request.time
      resource.data.ts + duration.value(1, 'd') > resource.data.ts
      request.time - resource.data.ts > duration.value(1, 'h')
      duration.value(90, 's').seconds() == 90
      duration.value(1, 'w') == duration.value(7, 'd')
      duration.abs(duration.value(-1, 's')) == duration.value(1, 's')`,
    fails: `
      resource.data.ts == timestamp.value(1709212455678)`,
  },
  'references, bytes and points': {
    holds: `
      resource.data.ref is path
      resource.data.ref == /databases/$(database)/documents/users/ann
      resource.data.ref == path('/databases/(default)/documents/users/ann')
      resource.data.ref[4] == 'ann'
      get(resource.data.ref).data.role == 'staff'
      exists(resource.data.ref)
      get(/databases/$(database)/documents/users/$(request.auth.uid)).id == 'ann'
      !exists(/databases/$(database)/documents/users/none)
      resource.__name__ is path
      resource.data.by is bytes
      resource.data.by.size() == 2
      resource.data.by.toHexString() == '0102'
      resource.data.by.toBase64() == 'AQI='
      resource.data.geo is latlng
      resource.data.geo.latitude() == 1
      resource.data.geo.distance(latlng.value(1, 2)) == 0`,
    fails: `
      get(/databases/$(database)/documents/users/none).data.role == 'staff'
      get(/databases/$(database)/documents/users/none) == null`,
  },
  'the request': {
    holds: `
      request.auth.uid == 'ann'
      request.auth.token.sub == 'ann'
      request.auth.token.email == 'ann@example.org'
      request.auth.token.email_verified
      request.auth.token.admin
      'r1' in request.auth.token.roles
      request.auth.token.get('nope', false) == false
      request.auth.token.firebase.sign_in_provider == 'password'
      request.method == 'get'
      request.path[3] is string
      resource.id == 'd'
      d == 'd'
      database == '(default)'`,
    fails: `
      request.auth.token.nope == null
      request.auth.token.nope != true
      !(request.auth.token.nope == true)
      request.resource == null
      request.query.limit == null`,
  },
};

/**
 * An expression must stay on one line, since each line becomes a rule of its own. Blank lines have
 * to go, because every block starts with a line break and an empty condition would be a syntax
 * error in the rules. The blocks with backslashes use `String.raw`, so `'a\nb'` arrives here as a
 * backslash and an n, is not split, and is left for the rules to interpret.
 */
const lines = (block: string): string[] =>
  block
    .split('\n')
    .map(line => line.trim())
    .filter(line => line !== '');

/**
 * The position in this list identifies an expression: number i is the rule for `case{i}`, the
 * document `case{i}/d` and the read that tests it. Within a subject the expressions that hold come
 * first, so the 20 of `logic` are cases 0 to 19 and its first failing one is case 20. A refusal
 * looks the same whether the expression is false, like `1 == '1'`, fails, like a division by zero,
 * or gives something other than a boolean, like `resource.data.i`.
 */
const ALL = Object.entries(EXPRESSIONS).flatMap(([subject, { holds, fails }]) => [
  ...lines(holds).map(expression => ({ subject, expression, expected: 'ok' })),
  ...lines(fails).map(expression => ({ subject, expression, expected: 'permission-denied' })),
]);

/**
 * Puts all expressions into one project and returns a function that reads the document of
 * expression i. The first one becomes `match /case0/{d} { allow get: if resource.data.t; }`, so
 * the verdict on reading `case0/d` is the verdict on the expression. All share one rules text, so
 * a single expression that doesn't parse would spoil every case, not just its own. The cases only
 * read, which lets them share the documents in any order.
 */
const openAll = once(async server => {
  const project = await server.open(
    rulesFile(ALL.map(({ expression }, i) => `match /case${i}/{d} { allow get: if ${expression}; }`).join('\n')),
  );
  // The rules for the cases grant nothing but `get`, so the documents are written with the token
  // of `KEEPER` instead of the one that reads. The commit is awaited before the reader is handed
  // out; otherwise a read could find no document and be refused for the wrong reason. `users/ann`
  // is there for the expressions that call `get` and `exists`, while `users/none` must never be
  // written.
  const keeper = new PlainCalls(project, 'users', await project.token(KEEPER));
  const fields = record(keeper.root);
  await keeper.commit(
    { update: { name: keeper.name('ann'), fields: { role: text('staff') } } },
    ...ALL.map((_, i) => ({ update: { name: `${keeper.root}/case${i}/d`, fields } })),
  );
  // The expressions depend on these values: `resource.data[request.auth.uid]` finds the field
  // `ann`, the path ending in the uid leads to `users/ann`, and `'r1'` is looked up in the roles.
  // A claim called `nope` must not be added, because reading it directly has to fail and
  // `get('nope', false)` has to fall back to false.
  const token = await project.token({ uid: 'ann', claims: { admin: true, roles: ['r1'] } });
  return (i: number) => new PlainCalls(project, `case${i}`, token).read('d');
});

/**
 * One table for each subject, in the order of `EXPRESSIONS`. The search runs over the whole of
 * `ALL` so that `i` stays the number used in the rules and documents. Filtering by subject first
 * would count from 0 again: the first expression on numbers is case 27, after 20 + 7 on logic, and
 * would then read `case0/d` and test another expression.
 */
export const expressions: Table[] = Object.keys(EXPRESSIONS).map(subject => ({
  subject: `rules: expressions on ${subject}`,
  cases: ALL.flatMap((one, i) =>
    one.subject === subject
      ? [
          {
            name: `${one.expression}  →  ${one.expected === 'ok' ? 'holds' : 'does not hold'}`,
            // The project is opened only when a case runs, so building the tables needs no server.
            // The setup is awaited outside `outcome`, which receives just the read: if the rules
            // or the documents can't be put in place, the case itself fails, and the error can't
            // pass for the refusal that a failing expression expects.
            run: async server => outcome((await openAll(server))(i)),
            expected: one.expected,
          },
        ]
      : [],
  ),
}));
