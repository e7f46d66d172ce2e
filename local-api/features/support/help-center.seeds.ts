/*
 * Fills the help center with its groups and articles, from the two tables below. makeGroups turns
 * the nested names into flat rows with numbers, and the article seeds then look those rows up by
 * name to learn their numbers. The groups therefore have to be seeded before the articles. The
 * names are the one link between the two tables: whoever renames a group has to rename it in the
 * articles too, as a name that matches nothing is passed over without an error.
 */
import { UserRole } from '@app/core/user/user-role';
import { seeds } from '../../core/feature';
import { helpArticles, helpCategories } from './help-center';

/** Of each portal: its groups, with those below. */
const groups: readonly (readonly [portal: UserRole, groups: Readonly<Record<string, readonly string[]>>])[] = [
  [
    UserRole.Landlord,
    {
      'Getting started': ['My account', 'My team', 'Phone app'],
      'Properties and units': ['Homes', 'Keys and equipment'],
      'Leases and tenants': ['Leases', 'Renters insurance', 'Contacts'],
      Accounting: ['Invoices', 'Online payments', 'Bank reconciliation', 'Reports'],
      Maintenance: ['Requests', 'Service pros'],
      'Listings and applications': ['Listings', 'Applications', 'Screening'],
      Documents: [],
      'Something else': [],
    },
  ],
  [
    UserRole.Tenant,
    {
      'Rent and payments': ['Pay online', 'Autopay', 'Credit history'],
      Repairs: [],
      'My lease': ['Insurance', 'Papers'],
      'Something else': [],
    },
  ],
  [UserRole.Owner, { 'My properties': [], 'Payments and reports': ['Payouts', 'Reports'], 'Something else': [] }],
  [
    UserRole.Professional,
    { Jobs: ['Find work', 'Requests'], Payments: [], 'My business': ['Profile', 'Verification'], 'Something else': [] },
  ],
];

/** Numbers that links of the application name, what they answer, and under which of the groups. */
const articles: readonly (readonly [id: number, title: string, answer: string, ...groups: string[]])[] = [
  [
    56,
    'Where do I set what applies to the rent of all leases?',
    'Open Settings, then Accounting. A lease can have rules of its own.',
    'Invoices',
  ],
  [111, 'Where are my exports?', 'Each file waits under Downloads until it is three days old.', 'Reports', 'Payouts'],
  [130, 'How do I assign a key to a property?', 'Open the key and choose the property. The list shows who has it.', 'Keys and equipment'],
  [167, 'Can renters pay an application fee?', 'Yes, with a card. The fee stands in the settings of each listing.', 'Applications'],
  [193, 'What can I find in the Help Center?', 'Short answers to what people ask most, by area.', 'My account', 'Something else'],
  [204, 'How do I add a key?', 'Open Keys and choose Add. A photo helps to tell them apart.', 'Keys and equipment'],
  [
    290,
    'How do I give a request to a service pro?',
    'Open the request and choose Add assignee. They get an e-mail.',
    'Service pros',
    'Requests',
  ],
  [331, 'How do I open my own website?', 'Choose a look, then turn it on. Your listings appear by themselves.', 'Listings'],
  [333, 'Can I book movers here?', 'Yes. The page of your lease leads to a company that knows both addresses.', 'My lease', 'Leases'],
  [
    372,
    'What do applicants have to fill in?',
    'You decide for each part whether it is asked for, and whether it is needed.',
    'Applications',
  ],
  [373, 'Which papers can I ask applicants for?', 'Proofs of income and identity, and whatever else you name.', 'Applications'],
  [374, 'When are repeated invoices posted?', 'As many days before they are due as your settings say.', 'Invoices'],
  [440, 'Can tenants pay a part of an invoice?', 'If you allow it, in the settings of Accounting.', 'Invoices', 'Online payments'],
  [
    466,
    'How do I change the status of a request?',
    'Open its menu and choose Change status, or move its card on the board.',
    'Requests',
    'Repairs',
  ],
  [
    318,
    'How do my listings reach other rental sites?',
    'Turn the site on in your profile. Your active listings are posted there, for the price that stands beside it.',
    'Listings',
  ],
  [
    401,
    'Which account mode is mine?',
    'Landlords manage their own homes, property managers those of others. You can switch in your profile.',
    'My account',
  ],
  [405, 'How do I get all my data?', 'Ask for it in your profile. We send an e-mail once the file is ready.', 'My account'],
  [470, 'Why should I verify my account?', 'Others see that you are who you say, and online payments need it.', 'My account'],
  [
    471,
    'How does verification work?',
    'Have your identity document at hand and follow the steps. Most people are done in five minutes.',
    'My account',
  ],
  [474, 'What is two-step sign-in?', 'Besides your password, you enter a code from your phone. Turn it on in your profile.', 'My account'],
  [
    475,
    'What are backup codes?',
    'Each of them signs you in once if your phone isn’t at hand. Keep them where only you find them.',
    'My account',
  ],
  [479, 'What is a grace period?', 'Days after the due date on which nobody pays a late fee.', 'Invoices'],
  [484, 'How do I report a repair?', 'Choose what is broken, add photos, and say when somebody is at home.', 'Requests', 'Repairs'],
  [
    492,
    'How do I buy renters insurance?',
    'Open your lease and choose Insurance. It takes about five minutes.',
    'Insurance',
    'Renters insurance',
  ],
  [494, 'I have an insurance already. What now?', 'Upload the policy. Your landlord sees it at once.', 'Insurance', 'Renters insurance'],
  [520, 'Can I see my tasks in another calendar?', 'Yes. Connect it in the settings of the calendar.', 'My account'],
  [577, 'How do I export my data?', 'Each list has an export in its menu. The file waits under Downloads.', 'Reports'],
  [
    647,
    'What is where?',
    'The sidebar leads to all areas. The search in the header finds people, homes and papers.',
    'My account',
    'Phone app',
  ],
  [741, 'How do I collect leads?', 'Each listing has a form, and so has your own website.', 'Listings', 'Contacts'],
  [742, 'What is a lead?', 'Somebody who has asked about a home, and hasn’t applied yet.', 'Listings', 'Contacts'],
  [743, 'How do I follow up a lead?', 'Log your calls, plan a tour, and invite them to apply.', 'Contacts'],
  [770, 'What does the search find?', 'People, homes, leases, invoices, requests and documents, by any word in their names.', 'My account'],
  [789, 'How does screening work?', 'The renter answers some questions, then the report arrives within minutes.', 'Screening'],
  [
    793,
    'What happens when a payment bounces?',
    'The invoice is open again, and the fee that you have set is added.',
    'Online payments',
    'Pay online',
  ],
  [
    811,
    'What does rent do for my credit history?',
    'Rent that is paid in time can be reported to credit bureaus, and may raise your score.',
    'Credit history',
  ],
  [
    812,
    'How do templates work?',
    'Write a text once, with places for names, dates and amounts. For each lease, they are filled in by themselves.',
    'Documents',
  ],
  [
    815,
    'How do I turn on rent reporting?',
    'Choose your lease and Enable, and answer what the credit bureau asks. From the next payment on, rent is reported.',
    'Credit history',
  ],
  [
    816,
    'What is the address of my website?',
    'It begins with a name of your choice. You can change it in the settings of your website.',
    'Listings',
  ],
  [
    817,
    'How do I use a domain of my own?',
    'Enter it in the settings of your website, then add the two entries that are shown there where you have bought it.',
    'Listings',
  ],
  [
    818,
    'Who gets a 1099 form?',
    'Whoever has done work for you, or owns what you manage, and got 600 dollars or more in a year. The list is made from your payments.',
    'Reports',
  ],
  [
    819,
    'How does QuickBooks Online work with my accounting?',
    'Connect it in the settings of Accounting. Invoices and payments are there within minutes, each in the account that you choose.',
    'Invoices',
  ],
  [
    820,
    'How do I import my contacts?',
    'Save them as a CSV or Excel file, with one person in each row. You say which column is what before anything is added.',
    'Contacts',
  ],
  [
    821,
    'How do I import my properties?',
    'Save them as a CSV or Excel file, with one home in each row. You say which column is what before anything is added.',
    'Homes',
  ],
  [813, 'Where are my listings shown?', 'On your own website and on the pages of our partners, if you agree.', 'Listings'],
  [843, 'Which terms do applicants accept?', 'Ours, and your own if you have added some.', 'Applications'],
  [
    846,
    'May I ask about somebody’s background?',
    'You choose the questions. What may be asked depends on your state.',
    'Applications',
    'Screening',
  ],
  [
    822,
    'Who gets new requests by themselves?',
    'Choose a service pro in the settings of Maintenance. New requests go there at once.',
    'Service pros',
  ],
  [
    823,
    'Can each property have a service pro of its own?',
    'Yes. Add the property in the settings of Maintenance, and say who looks after it.',
    'Service pros',
  ],
  [
    824,
    'How do I review what a service pro has done?',
    'Turn the review on in the settings of Maintenance. Requests then wait for you before they are resolved.',
    'Requests',
  ],
  [
    825,
    'How do I talk about a request?',
    'Each request has a conversation with its tenant and its service pro. You decide whether it opens by itself.',
    'Requests',
  ],
  [
    694,
    'How do I join the affiliate programme?',
    'Open Affiliate in your account and choose Activate. You get a link of your own.',
    'My account',
  ],
  [695, 'How do I invite a friend?', 'Send your link, or enter an e-mail address. You see who has signed up with it.', 'My account'],
  [
    696,
    'How do I get what I have earned by inviting others?',
    'Say where it should go. It is paid once a month, from 50 dollars on.',
    'My account',
  ],
  [
    887,
    'How do service pros join the affiliate programme?',
    'Open Affiliate in your account and choose Activate. You get a link of your own.',
    'Profile',
  ],
  [
    888,
    'How do I recommend the service to other pros?',
    'Send your link, or enter an e-mail address. You see who has signed up with it.',
    'Profile',
  ],
  [
    889,
    'How do I withdraw what I have earned by recommending?',
    'Say where it should go. It is paid once a month, from 50 dollars on.',
    'Payments',
  ],
  [900, 'How do I use a form?', 'Choose it under Documents, fill in the fields, and send it to be signed.', 'Documents'],
  [
    901,
    'How do documents work?',
    'A template becomes a document for one lease, with all names and dates in their places.',
    'Documents',
    'Papers',
  ],
  [905, 'How do I charge late fees?', 'Set the amount and the days. Invoices that stay open get it by themselves.', 'Invoices'],
  [
    964,
    'What is the difference between a refund and a dispute?',
    'You give a refund. A dispute is opened by the payer’s bank, and needs your answer.',
    'Online payments',
  ],
  [
    1013,
    'How do I match a bank statement?',
    'Import it, accept what was found, and look at the lines that are left.',
    'Bank reconciliation',
  ],
  [1101, 'How do I set up autopay?', 'Open your lease and choose Autopay. You can stop it at any time.', 'Autopay', 'Pay online'],
  [
    1102,
    'When do payments arrive?',
    'Cards take two working days, bank accounts up to five.',
    'Online payments',
    'Payouts',
    'Payments',
    'Pay online',
  ],
  [1103, 'How do I find jobs near me?', 'Enter the places where you work. New jobs are shown first.', 'Find work', 'Jobs'],
  [1104, 'What do landlords see of my business?', 'Your profile, your reviews, and whether you are verified.', 'Profile', 'Verification'],
  [
    1105,
    'What does my manager share with me?',
    'Reports, papers and requests, as far as your manager has allowed it.',
    'My properties',
    'Reports',
  ],
  [1106, 'How do I invite a colleague?', 'Open Settings, then Team. You choose what they may see and do.', 'My team'],
];

/**
 * A row of helpCategories as it is seeded. Main groups and those below them have the same shape
 * and lie in one flat list, with parent_category_id as the link. The tables above nest two levels
 * deep, so a parent is itself a main group.
 */
interface Group {
  /**
   * Counted up over all portals and not anew for each, so a number alone tells which portal a
   * group belongs to: 'Something else' is 25 for landlords, 34 for tenants, 39 for owners and 47
   * for service pros.
   */
  id: number;
  /**
   * A group below has the portal of its main group, since both are made in the same step.
   */
  portal: UserRole;
  /**
   * Not unique. 'Requests' is there for landlords and for service pros, 'Reports' for landlords
   * and for owners, and an article that names one of them lands in both.
   */
  name: string;
  /**
   * Null for a main group. The article seeds rely on it: they skip null when they collect the
   * groups above.
   */
  parent_category_id: number | null;
}

/**
 * Walks the table from top to bottom and gives 47 rows: 25 for landlords, 9 for tenants, 5 for
 * owners and 8 for service pros. Each main group comes right before those below it.
 */
function makeGroups(): Group[] {
  // Starts at 0 within each run, so seeding again gives the same numbers. They follow from the
  // place in the table: one more group under 'Getting started' would make 'Homes' 7 instead of 6
  // and move all that come after it. Adding at the very end leaves the others as they are.
  let id = 0;
  // Both levels are flattened, the groups of a portal and then the portals, so that one plain list
  // of rows is left.
  return groups.flatMap(([portal, mains]) =>
    Object.entries(mains).flatMap(([name, subs]) => {
      // The main group takes its number before those below it are made, as they need it for their
      // parent. 'Getting started' is 1, and 'My account', 'My team' and 'Phone app' are 2, 3 and
      // 4, each with parent 1.
      const main = { id: ++id, portal, name, parent_category_id: null };
      // A main group with an empty list, such as 'Documents' or 'Repairs', gives just its own row.
      return [main, ...subs.map((sub) => ({ id: ++id, portal, name: sub, parent_category_id: main.id }))];
    }),
  );
}

/**
 * The function itself is handed over and not its result, so the rows are made when the seeding
 * asks for them.
 */
export const helpCategorySeeds = seeds(helpCategories, makeGroups);

/** A main category has what those below it have. */
export const helpArticleSeeds = seeds(helpArticles, (seeded) => {
  // Reads the groups that are seeded by now, with the numbers they really got. If there were none
  // yet, the articles would be made all the same, but with empty category_ids.
  const all = seeded.all(helpCategories);
  // Whatever follows the answer in a row is the name of a group, as many as there are. The id is
  // written by hand and nothing here checks that it is unique, so a new article needs a number
  // that isn't taken.
  return articles.map(([id, title, answer, ...names]) => {
    // Compares names alone, across all portals. Article 290 names 'Service pros' and 'Requests'
    // and finds three groups: 18 and 19 of the landlords and 42 of the service pros. The names
    // have to match to the letter, capitals included.
    const found = all.filter(({ name }) => names.includes(name));
    // The main groups of what was found, with repeats: 18, 19 and 42 give 17, 17 and 40. A main
    // group that is named itself, like 'Documents', has null here and adds nothing.
    const above = found.flatMap(({ parent_category_id }) => parent_category_id ?? []);
    // The set drops repeats, so article 290 ends up with 18, 19, 42, 17 and 40. Article 1103 names
    // both 'Find work' and its main group 'Jobs', and still has 40 just once. The answer goes into
    // the paragraph as it stands, so one with < or & in it has to be written as HTML in the table.
    return { id, title, body: `<p>${answer}</p>`, category_ids: [...new Set([...found.map((group) => group.id), ...above])] };
  });
});
