import { company } from './company_texts';

export const usefulInfoTexts = {
  title: 'Useful information',
  about: 'About',
  help: 'Help & FAQs',
  replayWelcome: 'Replay welcome screens',
  reportBug: 'Report a bug',
};

export const aboutTexts = {
  title: 'About Tavir',
  privacy: 'Privacy Policy',
  terms: 'Terms & Conditions',
  app: 'Tavir Wines App',
  version: 'Version #version',
  copyright: `© #year ${company.legalName}. All rights reserved.`,
  legal: `${company.legalName} is registered in England and Wales with the company number ${company.number}. Trading and correspondence address: ${company.postalAddress}.`,
};
