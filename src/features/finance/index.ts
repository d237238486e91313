export { DocumentsToDownload, loanDocuments } from './loans/DocumentsToDownload';
