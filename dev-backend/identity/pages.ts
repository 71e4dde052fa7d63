import type { Person } from '../data/people';
import { escaped, htmlPage, toAppScript } from '../html';

const styles = `
  body { background: #f4f6fa; }
  fieldset { margin: 0 0 20px; padding: 0; border: 0; }
  legend { margin-bottom: 8px; font-weight: 600; }
  label { display: flex; gap: 12px; padding: 12px 14px; border: 1px solid #d6dae6; border-radius: 8px; background: #fff; }
  label + label { margin-top: 8px; }
  label:has(:checked) { border-color: var(--colour); box-shadow: inset 0 0 0 1px var(--colour); }
  small { display: block; color: #5c6274; }
  ul { margin: 0 0 24px; padding: 16px 16px 16px 36px; border-radius: 8px; background: #fff; }
  details { margin-top: 24px; color: #5c6274; font-size: 14px; }
  details label { margin-top: 8px; }
`;

const page = (title: string, service: string, body: string, script = '') =>
  htmlPage(service, { title, body, styles, script, colour: '#2f3a6b' });

const choice = ({ key, name, about }: Person, isChosen: boolean) => `
  <label><input type="radio" name="person" value="${escaped(key)}"${isChosen ? ' checked' : ''}>
  <span>${escaped(name)}<small>${escaped(about)}</small></span></label>`;

/** Preselects the person who is known on this phone. */
export const loginPage = (people: readonly Person[], known: Person | undefined, state: string, consentPage: string) =>
  page(
    'Auvent: log in',
    'Auvent',
    `<h1>Log in to Kindora</h1>
    <p>Your one identity for the services of Estavia.</p>
    <form action="${consentPage}">
      <input type="hidden" name="state" value="${escaped(state)}">
      <fieldset><legend>Who are you?</legend>${people.map((it) => choice(it, it === (known ?? people[0]))).join('')}</fieldset>
      <button>Log in</button>
      <details><summary>For developers</summary>
        <label><input type="checkbox" name="concurrent" value="1"> Signed in on another device, too</label>
        <label><input type="checkbox" name="fails" value="1"> The service fails after "Agree"</label>
      </details>
    </form>`,
  );

const basics = ['Name', 'Identity number', 'Date of birth and sex', 'Registered address'];
const everything = [...basics, 'Family and children', 'Education and occupation', 'Contact details'];

export const consentPage = (person: Person, isFull: boolean, agreeAddress: string, cancelAddress: string) =>
  page(
    isFull ? 'Consent Platform' : 'Auvent: your consent',
    isFull ? 'Recordia' : 'Auvent',
    `<h1>Share your data with Kindora?</h1>
    <p>${escaped(person.name)}, Kindora asks to receive:</p>
    <ul>${(isFull ? everything : basics).map((item) => `<li>${item}</li>`).join('')}</ul>
    <a class="button" role="button" href="${escaped(agreeAddress)}">Agree</a>
    <a class="button quiet" role="button" href="${escaped(cancelAddress)}">Cancel</a>`,
  );

/** With `closesItself`, the page tells the app to close its web view. */
export const endPage = (title: string, text: string, closesItself = false) =>
  page(
    title,
    'Kindora',
    `<h1>${escaped(title)}</h1><p>${escaped(text)}</p>`,
    closesItself ? `${toAppScript} toApp('dismissWebview');` : '',
  );
