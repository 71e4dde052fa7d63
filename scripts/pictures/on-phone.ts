import { makeBundle } from '../../phones/bundles.mjs';
import { Display } from '../../phones/display/display';
import { Phone } from '../../phones/phone';
import { startAs } from '../../phones/signed-in';
import type { System } from '../../phones/system/device';
import type { Place } from '../pictures';

/** Matches any part of a text and ignores case, as the steps in the browser do. */
const containing = (text: string) => new RegExp(text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'), 'i');

export const onPhone =
  (system: System): Place =>
  async (browser, { route, person, language, scenario }) => {
    if (!(await makeBundle(system))) console.error('So this shows the last good build.\n');
    return async (size) => {
      const phone = new Phone(system, size);
      const display = await Display.open(browser, phone);
      if (scenario) await phone.scenario(scenario);
      const link = await phone.linkTo(route);
      if (person) await startAs(phone, person, { link, language });
      else phone.start({ link });
      let findings: string[] = [];
      return {
        settle: () => display.settle(),
        steps: {
          tap: (text) => phone.press(containing(text)),
          type(value) {
            const [label = '', ...text] = value.split('=');
            return phone.type(containing(label), text.join('='));
          },
          scroll: (text) => display.scrollTo(containing(text)),
          wait: (milliseconds) => new Promise((ready) => setTimeout(ready, Number(milliseconds))),
          code: (text) => phone.showCode(text),
          owner: () => phone.proveOwner({ success: true }),
        },
        async save(path, isLong) {
          findings = await display.save(path, isLong);
        },
        async close() {
          phone.end();
          return [...findings, ...phone.errors];
        },
      };
    };
  };
