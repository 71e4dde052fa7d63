import type { Person } from '../data/people';

const escaped = (text: string) => text.replace(/[&"<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const styles = `
  * { box-sizing: border-box; }
  body { margin: 0; font: 16px/1.5 'Open Sans', system-ui, sans-serif; color: #282828; background: #f4f6fa; }
  header { padding: 20px 24px; color: #fff; background: #2f3a6b; }
  header strong { display: block; font-size: 22px; letter-spacing: 0.5px; }
  header span { font-size: 13px; opacity: 0.85; }
  main { max-width: 480px; margin: 0 auto; padding: 24px; }
  h1 { margin: 0 0 8px; font-size: 20px; }
  p { margin: 0 0 20px; }
  fieldset { margin: 0 0 20px; padding: 0; border: 0; }
  legend { margin-bottom: 8px; font-weight: 600; }
  label { display: flex; gap: 12px; padding: 12px 14px; border: 1px solid #d6dae6; border-radius: 8px; background: #fff; }
  label + label { margin-top: 8px; }
  label:has(:checked) { border-color: #2f3a6b; box-shadow: inset 0 0 0 1px #2f3a6b; }
  small { display: block; color: #5c6274; }
  ul { margin: 0 0 24px; padding: 16px 16px 16px 36px; border-radius: 8px; background: #fff; }
  button, .button { display: block; width: 100%; padding: 13px; border: 1px solid #2f3a6b; border-radius: 8px; color: #fff;
    background: #2f3a6b; font: inherit; font-weight: 600; text-align: center; text-decoration: none; cursor: pointer; }
  .quiet { margin-top: 12px; color: #2f3a6b; background: transparent; }
  details { margin-top: 24px; color: #5c6274; font-size: 14px; }
  details label { margin-top: 8px; }
`;

const page = (title: string, service: string, content: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escaped(title)}</title>
<style>${styles}</style>
</head>
<body>
<header><strong>${service}</strong><span>Republic of Estavia</span></header>
<main>${content}</main>
</body>
</html>`;

const choice = ({ key, name, about }: Person, index: number) => `
  <label><input type="radio" name="person" value="${escaped(key)}"${index === 0 ? ' checked' : ''}>
  <span>${escaped(name)}<small>${escaped(about)}</small></span></label>`;

export const loginPage = (people: readonly Person[], state: string, consentPage: string) =>
  page(
    'Auvent: log in',
    'Auvent',
    `<h1>Log in to Kindora</h1>
    <p>Your one identity for the services of Estavia.</p>
    <form action="${consentPage}">
      <input type="hidden" name="state" value="${escaped(state)}">
      <fieldset><legend>Who are you?</legend>${people.map(choice).join('')}</fieldset>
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

export const endPage = (title: string, text: string) =>
  page(title, 'Kindora', `<h1>${escaped(title)}</h1><p>${escaped(text)}</p>`);
