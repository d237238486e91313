export { BowlNotices } from './feeders/BowlNotices';
