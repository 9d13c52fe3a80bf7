export { type ButtonProps, default as Button } from '@mui/material/Button';
