/*
 * Holds the fixed texts of the help, legal and store pages, and returns them as whole HTML
 * documents. Pages made of questions pass an object to `questions`, which turns it into headings
 * and paragraphs, and `page` adds the frame. Nothing here depends on the request or on a session.
 */
import { page } from './layout';

/**
 * Keys become headings and values paragraphs, in the order in which they are written. A key that
 * is a whole number, such as '7', would move to the front, as JavaScript sorts such keys first.
 * The texts go into the HTML as they are, so write `&amp;` for an ampersand.
 */
const questions = (answers: Record<string, string>) =>
  Object.entries(answers)
    .map(([question, answer]) => `<h2>${question}</h2><p>${answer}</p>`)
    .join('');

export const appQuestions = () =>
  page('Kindora', {
    title: 'Questions about Kindora',
    body: `<h1>Questions about Kindora</h1>${questions({
      'Who can use the app?': 'Everybody in Estavia. Some services ask you to log in with Auvent.',
      'What does it cost?': 'Nothing.',
    })}`,
  });

/**
 * Names another public body and sets its own colour. The other pages here leave the colour out and
 * get the default of `page`.
 */
export const recordiaQuestions = () =>
  page('Auvent Recordia', {
    title: 'Questions about Recordia',
    colour: '#a1123a',
    body: `<h1>Changing your details</h1>${questions({
      'Where does my name come from?': 'From the register of persons. The Registry Office corrects it.',
      'How do I report a new address?': 'Within 28 days of moving, at any town hall.',
    })}`,
  });

export const vulnerabilityReport = () =>
  page('Kindora', {
    title: 'Report a weakness',
    body: '<h1>Have you found a weakness?</h1><p>Write to safety@kindora.example and tell us how to see it.</p>',
  });

export const termsOfUse = () =>
  page('Kindora', {
    title: 'Terms of Use',
    body: `<h1>Terms of Use</h1>${questions({
      'What the app is for': 'Dealing with the services of Estavia, for yourself and for your children.',
      'What we ask of you': 'Give true details, and let nobody else use your Auvent login.',
      'What we answer for': 'Each agency for its own service. Where the app and a letter differ, the letter counts.',
    })}`,
  });

export const privacyStatement = () =>
  page('Kindora', {
    title: 'Privacy Statement',
    body: `<h1>Privacy Statement</h1>${questions({
      'What we know of you': 'What Recordia passes on with your permission, and what you enter yourself.',
      'Who else sees it': 'Only the agency whose service you use.',
      'How long we keep it': 'Until you log out, or for as long as an application takes.',
    })}`,
  });

/**
 * The route has a `:system` parameter but passes nothing on, so the text must suit any phone.
 */
export const storePage = () =>
  page('App store', {
    title: 'Kindora in the store',
    body: '<h1>Kindora</h1><p class="note">On a phone the app is updated here.</p>',
  });
