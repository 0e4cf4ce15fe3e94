/** The stand-in phone notices each kind of fault, here made on purpose with the bundle's own React Native. */
import { createElement, type ReactNode } from 'react';
import type { Phone } from './phone';
import { openSignIn, PLATFORMS, serveCommunity } from './steps';

const community = serveCommunity();

/**
 * Host views are created by their native names, without React Native's components around them, so
 * that the tree holds exactly what a case needs.
 */
const text = (content: string) => createElement('RCTText', null, content);
const modal = (...children: ReactNode[]) => createElement('RCTModalHostView', null, ...children);

/**
 * The outer function is the provider that the registry asks for, the inner one the component. Each
 * call registers `sample` anew and runs it, which replaces what the phone showed.
 */
function show(phone: Phone, ...children: ReactNode[]): void {
  phone.engine.globals.RN$AppRegistry.registerComponent(
    'sample',
    () => () => createElement('RCTView', null, ...children),
  );
  phone.run('sample');
}

test.each(PLATFORMS)('on %s, a fault fails the next step and is named', async platform => {
  const phone = community.startPhone(platform);
  await openSignIn(phone, 'Coach');
  await phone.type('Email', 'coach@korvel.test'); // by now React Native has registered the views used below
  // `Jamais` is never shown, so only a fault can end the wait early. Reporting clears the faults,
  // and the healthy view then proves that the phone goes on and that the fault isn't reported
  // again.
  const failsWith = async (fault: RegExp) => {
    await expect(phone.see('Jamais')).rejects.toThrow(fault);
    show(phone, text('Sain'));
    await phone.see('Sain');
  };
  // The permitted case comes first: a modal inside another is no fault, whereas two side by side
  // are one further down.
  show(phone, modal(text('Une'), modal(text('Dans la première'))));
  await phone.see('Dans la première');

  phone.engine.evaluate("console.error('Panne')");
  await failsWith(/Logged: .*Panne/);
  phone.engine.evaluate("console.warn('Rattrapée')");
  await failsWith(/Logged: Rattrapée/);
  phone.engine.evaluate('setTimeout(() => [2, 1].toSorted())');
  await failsWith(/Uncaught: .*toSorted is not a function/);

  // React renders the number 0 as text, as happens with `count && <View />` when the count is 0.
  show(phone, text('Buts'), 0);
  await failsWith(/Text outside <Text>: "0" in RCTView/);
  show(phone, modal(text('Une')), modal(text('Deux')));
  await failsWith(/Second modal: "Deux" beside "Une"/);

  const field = platform === 'ios' ? 'RCTSinglelineTextInputView' : 'AndroidTextInput';
  show(phone, createElement(field, { placeholder: 'Message' }));
  // This step itself doesn't throw. It waits for room above the keyboard until its patience ends,
  // then records the fault, which the next step reports.
  await phone.type('Message', 'Bonjour');
  await failsWith(/Nothing keeps the field "Message" above the keyboard/);
});
